export type TopToastView = { show(message: string, seconds: number): void };

let toast: TopToastView | null = null;

/** The small word of success near the top, for a product that went into the cart. */
export const Toast = {
  setToast(view: TopToastView | null) {
    toast = view;
  },
  getToast: () => toast,
  showSuccessMessage: (message: string, seconds = 3) => toast?.show(message, seconds),
};
