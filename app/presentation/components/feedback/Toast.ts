export type TopToastView = { show(message: string, seconds: number): void };

let toast: TopToastView | null = null;

/** Shows a short message near the top of the screen, such as after a product was added to the cart. */
export const Toast = {
  setToast(view: TopToastView | null) {
    toast = view;
  },
  getToast: () => toast,
  showSuccessMessage: (message: string, seconds = 3) => toast?.show(message, seconds),
};
