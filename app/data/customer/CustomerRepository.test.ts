import { deleteAccount, requestForgotPasswordOtp, selectRequestForgotPasswordTavoOtp } from "../../state/customer";
import { ask } from "../ask";
import { settled, testShop } from "../testShop";

test.each([
  [true, true],
  [{ message: "Akun telah dihapus" }, true],
  ["Akun telah dihapus", true],
  [{ status: false, message: "Masih ada pesanan" }, false],
  ["0", false],
  [false, false],
])("an account whose deletion is answered by %j is gone: %s", async (answer, isGone) => {
  testShop({ "GET rest/V1/customer/delete": answer });
  expect(await ask(deleteAccount)).toBe(isGone);
});

test.each([[{}], [[]], [null]])("an account whose deletion is answered by %j may still be there", async (answer) => {
  testShop({ "GET rest/V1/customer/delete": answer });
  await expect(ask(deleteAccount)).rejects.toMatchObject({ status: 200, message: "" });
});

test.each([
  ["sent", { outcomeCode: 0 }, { success: true }],
  ["sent, which is told in JSON text", '{"outcomeCode":"0"}', { success: true }],
  ["sent, which an empty text tells", { outcomeCode: "", outcomeMessage: "" }, { success: true }],
  ["not known to be sent", {}, { error: { message: "" } }],
  ["refused", { outcomeCode: 7, outcomeMessage: "Terlalu sering." }, { error: { message: "Terlalu sering." } }],
])("the code for a forgotten password is %s", async (_name, answer, outcome) => {
  const { store } = testShop({ "POST rest/V1/tavoCustomers/forgotten-password/otp-request": answer });
  store.dispatch(requestForgotPasswordOtp({ identity: "081234567890" }));
  await settled();
  expect(selectRequestForgotPasswordTavoOtp(store.getState())).toMatchObject(outcome);
});
