import assert from "node:assert/strict";
import { after, beforeEach, test } from "node:test";
import { createBackend } from "../createBackend.ts";

const server = createBackend({ control: true });
after(() => server.close());

async function sendRequest<Body = { message: string }>(
  method: "GET" | "POST" | "PUT",
  url: string,
  body?: object,
  token = "",
) {
  const headers = { authorization: `Bearer ${token}` };
  const response = await server.inject({ method, url: `/rest/${url}`, headers, payload: body });
  return { status: response.statusCode, body: response.json<Body>() };
}

const signIn = (username: string, password = "rahasia123") =>
  sendRequest<{ token: string }>("POST", "V2/integration/customer/token", { username, password });

beforeEach(() => server.inject({ method: "POST", url: "/_control/reset" }));

test("finds a member by e-mail address and by all notations of the phone number", async () => {
  const names = ["081234567890", "+62 812-3456-7890", "6281234567890", "+6581234567", "65081234567", "MEI@contoh.id"];
  for (const name of names) assert.equal((await signIn(name)).status, 200, name);
  assert.equal((await signIn("+6581234568")).status, 401);
});

test("accepts a one-time password only for the phone number that it was sent to", async () => {
  const tavo_customer = {
    name: "Dewi Lestari",
    email_address: "dewi@contoh.id",
    password: "rahasia123",
    mobile_number: "081298765432",
    mobile_country_code: "+62",
  };
  const activate = (activation_code: string, mobile_number = tavo_customer.mobile_number) => {
    const activation_request = { activation_code, mobile_number, mobile_country_code: "+62" };
    return sendRequest("POST", "V1/tavoCustomers/activate", { activation_request, tavo_customer });
  };
  assert.equal((await activate("1234")).status, 400);
  const register = (changes: object = {}) =>
    sendRequest("POST", "V1/tavoCustomers", { tavo_customer: { ...tavo_customer, ...changes } });
  assert.equal((await register({ password: "rahasia" })).body.message, "Password minimal 8 karakter");
  assert.match((await register({ email_address: "sari@contoh.id" })).body.message, /sudah terdaftar/);

  assert.equal((await register()).status, 200);
  assert.deepEqual(await activate("1111"), { status: 400, body: { message: "Kode salah. Coba lagi.", code: 0 } });
  assert.equal((await activate("1234", "081200000000")).status, 400);
  assert.equal((await activate("1234")).status, 200);
  assert.equal((await signIn("dewi@contoh.id")).status, 200);
});

test("changes a forgotten password only with the code that was sent to the member", async () => {
  const resetPassword = async (mobileNumber: string) => {
    const newPassword = { mobileNumber, otpCode: "1234", password: "barubaru1" };
    const url = "V1/tavoCustomers/forgotten-password/new-password";
    return (await sendRequest<{ outcome_code: number }>("POST", url, { newPassword })).body.outcome_code;
  };
  await sendRequest("POST", "V1/tavoCustomers/forgotten-password/otp-request", { identity: "+6581234567" });
  assert.equal(await resetPassword("081234567890"), -1);
  assert.equal(await resetPassword("6581234567"), 0);
  assert.equal((await signIn("mei@contoh.id", "barubaru1")).status, 200);
});

test("saves new addresses with an id, and deletes addresses that are missing in the profile", async () => {
  const { token } = (await signIn("budi@contoh.id")).body;
  type Customer = { addresses: { id?: number; city: string; region_id: unknown }[] };
  const { body: customer } = await sendRequest<Customer>("GET", "V1/customers/me", undefined, token);
  const [existingAddress] = customer.addresses;
  assert.ok(existingAddress);
  const newAddress = { ...existingAddress, id: undefined, city: "Denpasar", region_id: "7" };
  const profile = { customer: { addresses: [existingAddress, newAddress] } };
  const { addresses } = (await sendRequest<Customer>("PUT", "V1/customers/me", profile, token)).body;
  assert.equal(addresses.length, 2);
  assert.deepEqual(addresses[0], existingAddress);
  assert.ok(addresses[1]?.id && addresses[1].id !== existingAddress.id);
  assert.equal(addresses[1].region_id, 7);
});

test("returns the points of a cancelled order, and lists both changes", async () => {
  const { token } = (await signIn("budi@contoh.id")).body;
  type Attributes = { custom_attributes: { attribute_code: string; value: string }[] };
  const fetchPointsAndCard = async () => {
    const { custom_attributes } = (await sendRequest<Attributes>("GET", "V1/customers/me", undefined, token)).body;
    const getValue = (code: string) => custom_attributes.find(({ attribute_code }) => attribute_code === code)?.value;
    return [getValue("balance_point"), getValue("trader_ranking")];
  };
  const before = await fetchPointsAndCard();
  await sendRequest("PUT", "V1/carts/mine/loyalty/apply", {}, token);
  await sendRequest(
    "POST",
    "V1/carts/mine/payment-information",
    { paymentMethod: { method: "midtrans_creditcard" } },
    token,
  );
  assert.deepEqual(await fetchPointsAndCard(), ["0", "Diamond Card"]);
  await server.inject({ method: "POST", url: "/_control/order", payload: { status: "canceled" } });
  assert.deepEqual(await fetchPointsAndCard(), before);
  const changes = await sendRequest<{ loyalty_value: number }[]>(
    "GET",
    "V1/customer/me/loyalty-points",
    undefined,
    token,
  );
  const [returnedPoints, spentPoints] = changes.body.map(({ loyalty_value }) => loyalty_value);
  assert.deepEqual([returnedPoints, spentPoints], [1455, -1455]);
});
