import {
  deleteAccount,
  requestForgotPasswordOtp,
  selectRequestForgotPasswordTavoOtp,
  unLinkGoPay,
  unLinkOvo,
} from "../../state/customer";
import { getString } from "../../theme/getString";
import { finishOvoLinking } from "../checkout/walletLinking";
import { sendRequest } from "../sendRequest";
import { createErrorResponse, flushPendingWork, testShop } from "../testShop";

const done = "done";
const outcomeUnknown = getString("changeOutcomeUnknown");

const getOutcome = (change: Promise<unknown>) =>
  change.then(
    () => done,
    ({ message }) => message,
  );

test.each([
  [true, done],
  ["Akun telah dihapus", done],
  [{ message: "Akun telah dihapus" }, done],
  [[], done],
  [{ success: false, message: "Masih ada pesanan" }, "Masih ada pesanan"],
  [false, ""],
  [null, outcomeUnknown],
  [createErrorResponse(504), outcomeUnknown],
])("shows the outcome of deleting an account after the response %j: %j", async (response, expectedOutcome) => {
  testShop({ "GET rest/V1/customer/delete": response });
  expect(await getOutcome(sendRequest(deleteAccount))).toBe(expectedOutcome);
});

test.each([
  [{ status: true }, done],
  [{ status: "1", message: "Selesai" }, done],
  [{ status: false, message: "Akun ditolak" }, "Akun ditolak"],
  [{ status: "0", message: "Akun ditolak" }, "Akun ditolak"],
  [{ status: 0 }, ""],
  [{ message: "Akun ditolak" }, "Akun ditolak"],
  [{}, outcomeUnknown],
])(
  "shows the outcome of linking or unlinking a wallet after the response %j: %j",
  async (response, expectedOutcome) => {
    const paths = ["V1/ovo/linkage", "V1/ovo/unlinkAccount", "V2/account/unbind"];
    testShop(Object.fromEntries(paths.map((path) => [`POST rest/${path}`, response])));
    const owner = { email: "sari@contoh.id" };
    const changes = [
      finishOvoLinking({ authCode: "A1" }),
      sendRequest(unLinkOvo, owner),
      sendRequest(unLinkGoPay, owner),
    ];
    const outcomes = Promise.all(changes.map(getOutcome));
    await jest.advanceTimersByTimeAsync(12_000);
    expect(await outcomes).toEqual([expectedOutcome, expectedOutcome, expectedOutcome]);
  },
);

test.each([
  ["accepts the outcome code 0", { outcomeCode: 0 }, { success: true }],
  ["accepts the outcome code 0 in a JSON text", '{"outcomeCode":"0"}', { success: true }],
  ["accepts an empty outcome code", { outcomeCode: "", outcomeMessage: "" }, { success: true }],
  ["accepts an empty response", {}, { success: true }],
  [
    "rejects another outcome code",
    { outcomeCode: 7, outcomeMessage: "Terlalu sering." },
    { error: { message: "Terlalu sering." } },
  ],
  [
    "rejects a message without an outcome code",
    { outcomeMessage: "Tidak dikenal." },
    { error: { message: "Tidak dikenal." } },
  ],
  ["rejects a message whose values are missing", { message: "Nomor %1 tidak terdaftar" }, { error: { message: "" } }],
])("%s after a request to reset the password", async (_name, response, outcome) => {
  const { store } = testShop({ "POST rest/V1/tavoCustomers/forgotten-password/otp-request": response });
  store.dispatch(requestForgotPasswordOtp({ identity: "081234567890" }));
  await flushPendingWork();
  expect(selectRequestForgotPasswordTavoOtp(store.getState())).toMatchObject(outcome);
});
