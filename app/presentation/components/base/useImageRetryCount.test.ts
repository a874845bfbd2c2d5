import { act, renderHook } from "@testing-library/react-native";
import { useImageRetryCount } from "./useImageRetryCount";

test("loads a failed image again only once", async () => {
  const { result, rerender } = await renderHook(useImageRetryCount, { initialProps: false });
  const waitOneMinute = () => act(() => jest.advanceTimersByTime(60_000));
  await waitOneMinute();
  expect(result.current).toBe(0);
  await rerender(true);
  await waitOneMinute();
  await waitOneMinute();
  expect(result.current).toBe(1);
});
