/*
 * Tests how long toasts stay up in two hosts, and what a tap on one does. The host takes the
 * service's `setToast` as its ref, which connects the two before a message is sent.
 */
import { act, fireEvent, render } from "@testing-library/react-native";
import { AlertMessage } from "./AlertMessage";
import { Toast } from "./Toast";
import { ToastBottom } from "./ToastBottom";
import { ToastView } from "./ToastView";

const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

test.each([
  ["near the top", <ToastView key="top" ref={Toast.setToast} />, Toast],
  ["near the bottom", <ToastBottom key="bottom" ref={AlertMessage.setToast} />, AlertMessage],
])("a toast %s that follows another one shows as long as any", async (_place, host, service) => {
  const view = await render(host);
  await act(() => service.showSuccessMessage("Pertama"));
  await pass(2);
  // Replaces the first toast at 2 s. The check at 4.9 s fails if the first toast's timer is still
  // running, and the one at 5.1 s fails if the second toast gets more than its own time.
  await act(() => service.showSuccessMessage("Kedua"));
  expect(view.queryByText("Pertama")).toBeNull();
  await pass(2.9);
  view.getByText("Kedua");
  await pass(0.2);
  expect(view.queryByText("Kedua")).toBeNull();
});

test("a tap takes the step that a toast offers, and puts the toast away", async () => {
  const view = await render(<ToastBottom ref={AlertMessage.setToast} />);
  const openCart = jest.fn();
  await act(() => AlertMessage.showSuccessMessage("Masuk keranjang", 5, "LIHAT", openCart));
  await fireEvent.press(view.getByText("LIHAT"));
  expect(view.queryByText("Masuk keranjang")).toBeNull();
  // A toast without a step of its own must not run the one offered before.
  await act(() => AlertMessage.showSuccessMessage("Tersalin"));
  await fireEvent.press(view.getByText("OK"));
  expect(openCart).toHaveBeenCalledTimes(1);
});
