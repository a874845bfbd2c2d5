import { act, renderHook } from "@testing-library/react-native";
import { IsScreenInFrontContext } from "../base/IsScreenInFrontContext";
import { useAutoAdvance } from "./useAutoAdvance";

test("a slider waits below another page for who comes back to it", async () => {
  const advance = jest.fn();
  let isInFront = false;
  const { rerender } = await renderHook(() => useAutoAdvance({ isEnabled: true, delay: 5000, advance }), {
    wrapper: ({ children }) => <IsScreenInFrontContext value={isInFront}>{children}</IsScreenInFrontContext>,
  });
  const after = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  await after(20_000);
  expect(advance).not.toHaveBeenCalled();
  isInFront = true;
  await rerender({});
  await after(5000);
  expect(advance).toHaveBeenCalledTimes(1);
});
