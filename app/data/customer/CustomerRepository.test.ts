import {
  activateTavoCustomer,
  changeTavoPassword,
  deleteAccount,
  requestForgotPasswordOtp,
  requestNewPasswordOtp,
  selectRequestForgotPasswordTavoOtp,
  validateTavoOtp,
} from "../../state/customer";
import { exchangePoint } from "../../state/home";
import { addItemToWishlist } from "../../state/wishlist";
import { getString } from "../../theme/getString";
import { ask } from "../ask";
import { settled, testShop } from "../testShop";

test.each([
  [true, true],
  [{ message: "Akun telah dihapus" }, true],
  ["Akun telah dihapus", true],
  [[], true],
  [{ status: false, message: "Masih ada pesanan" }, false],
  ["0", false],
  [false, false],
])("an account whose deletion is answered by %j is gone: %s", async (answer, isGone) => {
  testShop({ "GET rest/V1/customer/delete": answer });
  expect(await ask(deleteAccount)).toBe(isGone);
});

test.each([{}, null])("an account whose deletion is answered by %j may still be there", async (answer) => {
  testShop({ "GET rest/V1/customer/delete": answer });
  await expect(ask(deleteAccount)).rejects.toMatchObject({ message: getString("changeUnknown") });
});

const sent = {} as never;

test.each<[string, string, () => Promise<unknown>]>([
  ["a membership", "POST rest/V1/tavoCustomers/activate", () => ask(activateTavoCustomer, sent)],
  ["the right code", "POST rest/V1/tavoCustomers/validate-otp", () => ask(validateTavoOtp, sent)],
  ["another password", "PUT rest/V2/tavoCustomers/change-password", () => ask(changeTavoPassword, sent)],
  [
    "a new password",
    "POST rest/V1/tavoCustomers/forgotten-password/new-password",
    () => ask(requestNewPasswordOtp, sent),
  ],
  ["exchanged points", "POST rest/V1/point_exchange/request", () => ask(exchangePoint)],
  // Sold-out goods leave the cart once they stand in the wishlist.
  ["a kept product", "POST rest/V1/wishlists/S1", () => ask(addItemToWishlist, "S1")],
])("an empty answer doesn't prove %s", async (_name, request, press) => {
  testShop({ [request]: {} });
  await expect(press()).rejects.toMatchObject({ status: 200 });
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
