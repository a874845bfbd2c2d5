import { act, renderHook } from "@testing-library/react-native";
import { useCountdown } from "./useCountdown";

test("counts the time during which the phone has stopped its timers", async () => {
  const { result } = await renderHook(() => useCountdown(60));
  await act(() => {
    jest.setSystemTime(Date.now() + 40_000);
    jest.advanceTimersByTime(1000);
  });
  expect(result.current.secondsLeft).toBe(19);
});
