import { getString } from "../../../theme/getString";

export type BottomToast = {
  message: string;
  seconds: number;
  /** The text at the right end. */
  rightText: string;
  onPress?: () => void;
};

export type BottomToastView = { show(toast: BottomToast): void };

type Options = Partial<Omit<BottomToast, "message">>;

let toast: BottomToastView | null = null;

/** Shows a message near the lower edge of the screen, with an optional action such as opening the cart. */
export const AlertMessage = {
  setToast(view: BottomToastView | null) {
    toast = view;
  },
  getToast: () => toast,
  showSuccessMessage: (message: string, { seconds = 3, rightText = getString("ok"), onPress }: Options = {}) =>
    toast?.show({ message, seconds, rightText, onPress }),
};
