/*
 * Checks on a simulated clock that the hook waits while its screen is covered, and advances once
 * the screen has been in front for the full delay.
 */
import { act, renderHook } from "@testing-library/react-native";
import { IsScreenInFrontContext } from "../base/IsScreenInFrontContext";
import { useAutoAdvance } from "./useAutoAdvance";

test("advances only while no other screen covers the slider", async () => {
  const advance = jest.fn();
  let isInFront = false;
  const { rerender } = await renderHook(() => useAutoAdvance({ isEnabled: true, delay: 5000, advance }), {
    // The wrapper reads `isInFront` when it renders, so a new value takes effect only through
    // `rerender`.
    wrapper: ({ children }) => <IsScreenInFrontContext value={isInFront}>{children}</IsScreenInFrontContext>,
  });
  const advanceTime = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  await advanceTime(20_000);
  expect(advance).not.toHaveBeenCalled();
  isInFront = true;
  await rerender({});
  await advanceTime(5000);
  expect(advance).toHaveBeenCalledTimes(1);
});
