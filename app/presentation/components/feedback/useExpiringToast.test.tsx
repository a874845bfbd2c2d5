/*
 * Tests two toast hosts through the services that feed them, on Jest's fake clock. Each test
 * passes the service's `setToast` as the ref of a host, so a message sent to the service appears
 * in the rendered host.
 */
import { act, fireEvent, render } from "@testing-library/react-native";
import { AlertMessage } from "./AlertMessage";
import { Toast } from "./Toast";
import { ToastBottom } from "./ToastBottom";
import { ToastView } from "./ToastView";

/**
 * `act` lets React render what the expired timers have changed before the next check.
 */
const wait = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

test.each([
  ["near the top", <ToastView key="top" ref={Toast.setToast} />, Toast],
  ["near the bottom", <ToastBottom key="bottom" ref={AlertMessage.setToast} />, AlertMessage],
])("a toast %s is visible for its full time, even if it replaces another one", async (_name, host, service) => {
  const view = await render(host);
  await act(() => service.showSuccessMessage("Pertama"));
  await wait(2);
  // The second toast starts at 2 s. At 4.9 s it must still be visible, although a timer left over
  // from the first one would have fired by then. At 5.1 s it must be gone.
  await act(() => service.showSuccessMessage("Kedua"));
  expect(view.queryByText("Pertama")).toBeNull();
  await wait(2.9);
  view.getByText("Kedua");
  await wait(0.2);
  expect(view.queryByText("Kedua")).toBeNull();
});

test("a toast stays visible if another one expires before React has rendered it", async () => {
  const view = await render(<ToastBottom ref={AlertMessage.setToast} />);
  await act(() => AlertMessage.showSuccessMessage("Pertama"));
  // Both steps share one `act`, so the timer of the first toast fires while the second is set but
  // not rendered yet.
  await act(() => {
    AlertMessage.showSuccessMessage("Kedua");
    jest.advanceTimersByTime(3000);
  });
  view.getByText("Kedua");
});

test("a tap on a toast closes it and runs its own action, not the action of an earlier toast", async () => {
  const view = await render(<ToastBottom ref={AlertMessage.setToast} />);
  const openCart = jest.fn();
  await act(() => AlertMessage.showSuccessMessage("Masuk keranjang", { rightText: "LIHAT", onPress: openCart }));
  await fireEvent.press(view.getByText("LIHAT"));
  expect(view.queryByText("Masuk keranjang")).toBeNull();
  // This toast has no action, so pressing it must leave the count of `openCart` at 1.
  await act(() => AlertMessage.showSuccessMessage("Tersalin"));
  await fireEvent.press(view.getByText("OK"));
  expect(openCart).toHaveBeenCalledTimes(1);
});
