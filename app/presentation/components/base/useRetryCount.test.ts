import { act, renderHook } from "@testing-library/react-native";
import { useRetryCount } from "./useRetryCount";

test("a picture that has failed is asked for once more, and not again and again", async () => {
  const { result, rerender } = await renderHook(useRetryCount, { initialProps: false });
  const later = () => act(() => jest.advanceTimersByTime(60_000));
  await later();
  expect(result.current).toBe(0);
  await rerender(true);
  await later();
  await later();
  expect(result.current).toBe(1);
});
