type ShowBottomToast = (
  message: string,
  seconds: number,
  /** The text at the right end, by default "OK". The string "false" hides the text. */
  rightText?: string,
  onPress?: () => void,
  opacity?: number,
) => void;

export type BottomToastView = { show: ShowBottomToast };

let toast: BottomToastView | null = null;

/** Shows a message near the lower edge of the screen, with an optional action such as opening the cart. */
export const AlertMessage = {
  setToast(view: BottomToastView | null) {
    toast = view;
  },
  getToast: () => toast,
  showSuccessMessage: (message: string, seconds = 3, rightText?: string, onPress?: () => void, opacity?: number) =>
    toast?.show(message, seconds, rightText, onPress, opacity),
};
