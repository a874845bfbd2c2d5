import { act, renderHook } from "@testing-library/react-native";
import { useSecondsUntil } from "./useSecondsUntil";

test("counts the time during which the phone has stopped its timers", async () => {
  const endTime = Date.now() + 60_000;
  const { result } = await renderHook(() => useSecondsUntil(endTime));
  await act(() => {
    jest.setSystemTime(Date.now() + 40_000);
    jest.advanceTimersByTime(1000);
  });
  expect(result.current).toBe(19);
});
