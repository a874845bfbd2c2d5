import { findReason } from "../../../gateway/backendMessages";
import type { StringKey } from "../../../theme/appString";
import { getString } from "../../../theme/getString";

type AlertType = "success" | "error" | "info";

/** `interval` is how long the alert is visible, in milliseconds. 0 means the default of the view. */
export type DropDownMessage = { type: AlertType; title: string; message: string; interval: number };

export type DropDownView = { show(message: DropDownMessage): void; closeError(): void };

const TITLES: Record<AlertType, StringKey> = { success: "success", error: "error", info: "info" };

let dropDown: DropDownView | null = null;

const createShowAlert =
  (type: AlertType) =>
  (message = "", title?: string, interval = 0) =>
    dropDown?.show({ type, title: title || getString(TITLES[type]), message, interval });

const showError = createShowAlert("error");

/** Shows alerts at the top of the window. */
export const DropDownHolder = {
  setDropDown(view: DropDownView | null) {
    dropDown = view;
  },
  getDropDown: () => dropDown,
  showSuccessAlert: createShowAlert("success"),
  showErrorAlert(message = "", title?: string, interval?: number) {
    const reason = findReason(message);
    // This message doesn't help shoppers.
    if (reason === "unauthorized") return;
    showError(reason === "cartClosed" ? getString("cartClosed") : message, title, interval);
  },
  showInfoAlert: createShowAlert("info"),
  /** Call this when the shopper tries again. Alerts wait for each other, so the old error would delay the new message. */
  closeError: () => dropDown?.closeError(),
};
