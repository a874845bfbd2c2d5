type ShowBottomToast = (
  message: string,
  seconds: number,
  /** Stands at the right end, "OK" without one; "false" leaves the place empty. */
  rightText?: string,
  onPress?: () => void,
  opacity?: number,
) => void;

export type BottomToastView = { show: ShowBottomToast };

let toast: BottomToastView | null = null;

/** The bar near the bottom that confirms what the shopper did, with room for one more step. */
export const AlertMessage = {
  setToast(view: BottomToastView | null) {
    toast = view;
  },
  getToast: () => toast,
  showSuccessMessage: (message: string, seconds = 3, rightText?: string, onPress?: () => void, opacity?: number) =>
    toast?.show(message, seconds, rightText, onPress, opacity),
};
