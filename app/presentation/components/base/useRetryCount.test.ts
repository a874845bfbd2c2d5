import { act, renderHook } from "@testing-library/react-native";
import { useRetryCount } from "./useRetryCount";

test("loads a failed image again only once", async () => {
  const { result, rerender } = await renderHook(useRetryCount, { initialProps: false });
  const waitOneMinute = () => act(() => jest.advanceTimersByTime(60_000));
  await waitOneMinute();
  expect(result.current).toBe(0);
  await rerender(true);
  await waitOneMinute();
  await waitOneMinute();
  expect(result.current).toBe(1);
});
