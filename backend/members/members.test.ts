import assert from "node:assert/strict";
import { test } from "node:test";
import { fetchBody, sendRequest, sendSignIn, signIn } from "../testBackend.ts";

const postRequest = <Body = { message: string }>(path: string, body: object) =>
  sendRequest<Body>("POST", `/rest/V1/${path}`, { body });

test("finds a member by e-mail address and by all notations of the phone number", async () => {
  const names = ["081234567890", "+62 812-3456-7890", "6281234567890", "+6581234567", "65081234567", "MEI@contoh.id"];
  // The saved data of these members has another notation: "+6281355550143", "0813-5555-0144" and "Suharto@Contoh.id".
  names.push("081355550143", "81355550144", "suharto@contoh.id");
  for (const name of names) assert.equal((await sendSignIn(name)).status, 200, name);
  assert.equal((await sendSignIn("+6581234568")).status, 401);
});

test("registers members with an acceptable password, a new e-mail address and the code that was sent to them", async () => {
  const tavo_customer = {
    name: "Dewi Lestari",
    email_address: "dewi@contoh.id",
    password: "rahasia123",
    mobile_number: "081298765432",
    mobile_country_code: "+62",
  };
  const activate = (activation_code: string, mobile_number = tavo_customer.mobile_number) => {
    const activation_request = { activation_code, mobile_number, mobile_country_code: "+62" };
    return postRequest("tavoCustomers/activate", { activation_request, tavo_customer });
  };
  assert.equal((await activate("1234")).status, 400);
  const register = (changes: object = {}) =>
    postRequest("tavoCustomers", { tavo_customer: { ...tavo_customer, ...changes } });
  assert.equal((await register({ password: "rahasia" })).body.message, "Password minimal 8 karakter");
  assert.match((await register({ email_address: "sari@contoh.id" })).body.message, /already exists/);

  assert.equal((await register()).status, 200);
  assert.deepEqual(await activate("1111"), { status: 400, body: { message: "Kode salah. Coba lagi.", code: 0 } });
  assert.equal((await activate("1234", "081200000000")).status, 400);
  assert.equal((await activate("1234")).status, 200);
  assert.equal((await sendSignIn("dewi@contoh.id")).status, 200);
});

test("recognizes a member who has registered with Apple, although each sign-in has another token", async () => {
  const createToken = (iat: number) =>
    `e30.${Buffer.from(JSON.stringify({ sub: "000123.5e20", iat })).toString("base64url")}.c2ln`;
  const signInWithApple = async (iat: number) => {
    const body = { accessToken: createToken(iat), type: "apple" };
    return (await sendRequest("POST", "/rest/V3/customers/social/login", { body })).status;
  };
  assert.equal(await signInWithApple(1), 400);
  const phone = { mobile_number: "081298760000", mobile_country_code: "+62" };
  const tavo_customer = { ...phone, name: "Wati", email_address: "wati@contoh.id", password: "rahasia1A" };
  await postRequest("tavoCustomers", { tavo_customer });
  const activation_request = { ...phone, activation_code: "1234" };
  const body = { accessToken: createToken(1), type: "apple", activation_request };
  assert.equal((await sendRequest("POST", "/rest/V2/customer/social/active", { body })).status, 200);
  assert.equal(await signInWithApple(2), 200);
});

test("changes a forgotten password only with the code that was sent to the member", async () => {
  const resetPassword = async (mobileNumber: string) => {
    const newPassword = { mobileNumber, otpCode: "1234", password: "barubaru1" };
    const path = "tavoCustomers/forgotten-password/new-password";
    return (await postRequest<{ outcome_code: number }>(path, { newPassword })).body.outcome_code;
  };
  const [sarisNumber, meisNumber] = ["081234567890", "6581234567"];
  await postRequest("tavoCustomers/forgotten-password/otp-request", { identity: `+${meisNumber}` });
  assert.equal(await resetPassword(sarisNumber), -1);
  assert.equal(await resetPassword(meisNumber), 0);
  assert.equal((await sendSignIn("mei@contoh.id", "barubaru1")).status, 200);
});

test("saves new addresses with numeric ids, and deletes addresses that are missing in the profile", async () => {
  const token = await signIn();
  type Customer = { addresses: { id?: number; city: string; region_id: unknown }[] };
  const customer = await fetchBody<Customer>("/rest/V1/customers/me", token);
  const [existingAddress] = customer.addresses;
  assert.ok(existingAddress);
  const newAddress = { ...existingAddress, id: undefined, city: "Denpasar", region_id: "7" };
  const body = { customer: { addresses: [existingAddress, newAddress] } };
  const { addresses } = (await sendRequest<Customer>("PUT", "/rest/V1/customers/me", { body, token })).body;
  assert.equal(addresses.length, 2);
  assert.deepEqual(addresses[0], existingAddress);
  assert.ok(addresses[1]?.id && addresses[1].id !== existingAddress.id);
  assert.equal(addresses[1].region_id, 7);
});

test("rejects a profile with an address in a deleted province, and names only the field and its value", async () => {
  const token = await signIn("suharto@contoh.id");
  const customer = await fetchBody<object>("/rest/V1/customers/me", token);
  const response = await sendRequest("PUT", "/rest/V1/customers/me", { body: { customer }, token });
  assert.partialDeepStrictEqual(response, {
    status: 400,
    body: {
      message: 'Invalid value of "%value" provided for the %fieldName field.',
      parameters: { fieldName: "regionId", value: "545" },
    },
  });
});

test("returns the points of a cancelled order, lists both changes, and keeps the member's card", async () => {
  const token = await signIn();
  type Attributes = { custom_attributes: { attribute_code: string; value: string }[] };
  const fetchPointsAndCard = async () => {
    const { custom_attributes } = await fetchBody<Attributes>("/rest/V1/customers/me", token);
    const getValue = (code: string) => custom_attributes.find(({ attribute_code }) => attribute_code === code)?.value;
    return [getValue("balance_point"), getValue("trader_ranking")];
  };
  assert.deepEqual(await fetchPointsAndCard(), ["1455", "Diamond Card"]);
  await sendRequest("PUT", "/rest/V1/carts/mine/loyalty/apply", { token });
  const body = { paymentMethod: { method: "midtrans_creditcard" } };
  await sendRequest("POST", "/rest/V1/carts/mine/payment-information", { body, token });
  assert.deepEqual(await fetchPointsAndCard(), ["0", "Diamond Card"]);
  await sendRequest("POST", "/_control/order", { body: { status: "canceled" } });
  assert.deepEqual(await fetchPointsAndCard(), ["1455", "Diamond Card"]);
  const changes = await fetchBody<{ loyalty_value: number }[]>("/rest/V1/customer/me/loyalty-points", token);
  const [returnedPoints, spentPoints] = changes.map(({ loyalty_value }) => loyalty_value);
  assert.deepEqual([returnedPoints, spentPoints], [1455, -1455]);
});
