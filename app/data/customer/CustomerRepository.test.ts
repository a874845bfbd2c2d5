import { deleteAccount, requestForgotPasswordOtp, selectRequestForgotPasswordTavoOtp } from "../../state/customer";
import { getString } from "../../theme/getString";
import { ask } from "../ask";
import { refusal, settled, testShop } from "../testShop";

const gone = "gone";
const uncertain = getString("changeUnknown");

test.each([
  [true, gone],
  ["Akun telah dihapus", gone],
  [{ message: "Akun telah dihapus" }, gone],
  [[], gone],
  [{ success: false, message: "Masih ada pesanan" }, "Masih ada pesanan"],
  [false, ""],
  [null, uncertain],
  [refusal(504), uncertain],
])("an account whose deletion is answered by %j: %s", async (answer, end) => {
  testShop({ "GET rest/V1/customer/delete": answer });
  expect(
    await ask(deleteAccount).then(
      () => gone,
      ({ message }) => message,
    ),
  ).toBe(end);
});

test.each([
  ["sent", { outcomeCode: 0 }, { success: true }],
  ["sent, which is told in JSON text", '{"outcomeCode":"0"}', { success: true }],
  ["sent, which an empty text tells", { outcomeCode: "", outcomeMessage: "" }, { success: true }],
  ["sent, which nothing tells", {}, { success: true }],
  ["refused", { outcomeCode: 7, outcomeMessage: "Terlalu sering." }, { error: { message: "Terlalu sering." } }],
])("the code for a forgotten password is %s", async (_name, answer, outcome) => {
  const { store } = testShop({ "POST rest/V1/tavoCustomers/forgotten-password/otp-request": answer });
  store.dispatch(requestForgotPasswordOtp({ identity: "081234567890" }));
  await settled();
  expect(selectRequestForgotPasswordTavoOtp(store.getState())).toMatchObject(outcome);
});
