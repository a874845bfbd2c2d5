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
import { errorResponse, flushPendingWork, testShop } from "../testShop";

const done = "done";
const uncertain = getString("changeOutcomeUnknown");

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
  [null, uncertain],
  [errorResponse(504), uncertain],
])("an account whose deletion is answered by %j: %s", async (answer, end) => {
  testShop({ "GET rest/V1/customer/delete": answer });
  expect(await getOutcome(sendRequest(deleteAccount))).toBe(end);
});

test.each([
  [{ status: true }, done],
  [{ status: "1", message: "Selesai" }, done],
  [{ status: false, message: "Akun ditolak" }, "Akun ditolak"],
  [{ status: "0", message: "Akun ditolak" }, "Akun ditolak"],
  [{ status: 0 }, ""],
  [{ message: "Akun ditolak" }, "Akun ditolak"],
  [{}, uncertain],
])("a wallet's link that is answered by %j: %s", async (answer, end) => {
  const paths = ["V1/ovo/linkage", "V1/ovo/unlinkAccount", "V2/account/unbind"];
  testShop(Object.fromEntries(paths.map((path) => [`POST rest/${path}`, answer])));
  const owner = { email: "sari@contoh.id" };
  const changes = [
    finishOvoLinking({ authCode: "A1" }),
    sendRequest(unLinkOvo, owner),
    sendRequest(unLinkGoPay, owner),
  ];
  expect(await Promise.all(changes.map(getOutcome))).toEqual([end, end, end]);
});

test.each([
  ["sent", { outcomeCode: 0 }, { success: true }],
  ["sent, which is told in JSON text", '{"outcomeCode":"0"}', { success: true }],
  ["sent, which an empty text tells", { outcomeCode: "", outcomeMessage: "" }, { success: true }],
  ["sent, which nothing tells", {}, { success: true }],
  ["refused", { outcomeCode: 7, outcomeMessage: "Terlalu sering." }, { error: { message: "Terlalu sering." } }],
  ["refused, which words alone tell", { outcomeMessage: "Tidak dikenal." }, { error: { message: "Tidak dikenal." } }],
])("the code for a forgotten password is %s", async (_name, answer, outcome) => {
  const { store } = testShop({ "POST rest/V1/tavoCustomers/forgotten-password/otp-request": answer });
  store.dispatch(requestForgotPasswordOtp({ identity: "081234567890" }));
  await flushPendingWork();
  expect(selectRequestForgotPasswordTavoOtp(store.getState())).toMatchObject(outcome);
});
