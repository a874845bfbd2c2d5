/*
 * Checks the timing of `ToastBottom` through `AlertMessage`, the way the app shows its messages.
 */
import { act, render } from "@testing-library/react-native";
import { AlertMessage } from "./AlertMessage";
import { ToastBottom } from "./ToastBottom";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test("a message stays its whole time, also when it takes the place of another", async () => {
  const view = await render(<ToastBottom ref={AlertMessage.setToast} />);
  await act(() => AlertMessage.showSuccessMessage("Disalin"));
  await act(() => jest.advanceTimersByTime(2000));
  await act(() => AlertMessage.showSuccessMessage("Alamat berhasil dihapus"));
  await act(() => jest.advanceTimersByTime(2000));
  // 4 s after the first message but only 2 s after the second. A timer left over from the first
  // would have removed the text by now.
  expect(view.getByRole("alert")).toHaveTextContent(/Alamat berhasil dihapus/);
  await act(() => jest.advanceTimersByTime(2000));
  expect(view.queryByRole("alert")).toBeNull();
});
