/*
 * Checks that `TapBlocker` appears after `blockTaps` and is gone a second later, also when the
 * clock jumps back an hour in between.
 */
import { act, render, screen } from "@testing-library/react-native";
import { blockTaps, TapBlocker } from "./TapBlocker";

test("blocks taps only for a moment, even if the phone's clock is set back", async () => {
  await render(<TapBlocker />);
  for (const time of ["2027-03-01T12:00:00Z", "2027-03-01T11:00:00Z"]) {
    jest.setSystemTime(new Date(time));
    await act(() => blockTaps());
    expect(screen.toJSON()).not.toBeNull();
    await act(() => jest.advanceTimersByTime(1000));
    expect(screen.toJSON()).toBeNull();
  }
});
