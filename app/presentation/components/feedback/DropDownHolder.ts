import { isCartClosedMessage } from "../../../domain/cart/isCartClosedMessage";
import type { StringKey } from "../../../theme/appString";
import { getString } from "../../../theme/getString";

type AlertType = "success" | "error" | "info";

/** `interval`: how long the alert stays, in milliseconds; 0 leaves that to the view. */
export type DropDownMessage = { type: AlertType; title: string; message: string; interval: number };

export type DropDownView = { show(message: DropDownMessage): void; closeError(): void };

const TITLES: Record<AlertType, StringKey> = { success: "success", error: "error", info: "info" };

/** The back end's answer to a guest's request for member data. It tells a shopper nothing. */
const UNAUTHORIZED = "The consumer isn't authorized to access %resources.";

const toShopperMessage = (message?: string) => (isCartClosedMessage(message) ? getString("cartClosed") : message);

let dropDown: DropDownView | null = null;

const show =
  (type: AlertType) =>
  (message = "", title?: string, interval = 0) =>
    dropDown?.show({ type, title: title || getString(TITLES[type]), message, interval });

const showError = show("error");

/** Alerts at the top of the window, from anywhere. The root container lends the view. */
export const DropDownHolder = {
  setDropDown(view: DropDownView | null) {
    dropDown = view;
  },
  getDropDown: () => dropDown,
  showSuccessAlert: show("success"),
  showErrorAlert(message?: string, title?: string, interval?: number) {
    if (message !== UNAUTHORIZED) showError(toShopperMessage(message), title, interval);
  },
  showInfoAlert: show("info"),
  /** Who tries again has read what went wrong: it must stand neither over the success nor in the way of new words. */
  closeError: () => dropDown?.closeError(),
};
