import { act, render, screen } from "@testing-library/react-native";
import { IsScreenInFrontContext } from "../base/IsScreenInFrontContext";
import { CountdownView } from "./CountdownView";

const wait = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));
const getShownTime = () => screen.getByRole("timer").props.accessibilityLabel;

test("counts down and calls onEnd once after the last second, but not after unmounting", async () => {
  const onEnd = jest.fn();
  const sale = (timeLeft: number) => <CountdownView subTitle="Berakhir Dalam" timeLeft={timeLeft} onEnd={onEnd} />;
  const hundredHours = 100 * 3600;
  const { rerender, unmount } = await render(sale(hundredHours + 1.4));
  expect(getShownTime()).toBe("Berakhir Dalam 100:00:01");

  await rerender(sale(3));
  await wait(3);
  expect(getShownTime()).toBe("Berakhir Dalam 00:00:00");
  expect(onEnd).not.toHaveBeenCalled();
  await wait(1);
  expect(getShownTime()).toBe("Berakhir Dalam 00:00:00");
  expect(onEnd).toHaveBeenCalledTimes(1);

  await rerender(sale(5));
  await wait(1);
  expect(getShownTime()).toBe("Berakhir Dalam 00:00:04");
  await unmount();
  await wait(10);
  expect(onEnd).toHaveBeenCalledTimes(1);
});

test("calls onEnd once if the countdown is removed just after the end of the sale", async () => {
  for (const seconds of [3, 4]) {
    const onEnd = jest.fn();
    const { unmount } = await render(<CountdownView subTitle="Sisa" timeLeft={3} onEnd={onEnd} />);
    await wait(seconds);
    await unmount();
    expect(onEnd).toHaveBeenCalledTimes(1);
  }
});

test("pauses on a covered screen, and calls onEnd once on return if the sale has ended", async () => {
  const onEnd = jest.fn();
  const page = (isInFront: boolean) => (
    <IsScreenInFrontContext value={isInFront}>
      <CountdownView subTitle="Sisa" timeLeft={5} onEnd={onEnd} />
    </IsScreenInFrontContext>
  );
  const { rerender } = await render(page(true));
  await wait(1);
  await rerender(page(false));
  await wait(2);
  expect(getShownTime()).toBe("Sisa 00:00:04");
  await rerender(page(true));
  expect(getShownTime()).toBe("Sisa 00:00:02");

  await rerender(page(false));
  await wait(9);
  for (const isInFront of [true, false, true]) await rerender(page(isInFront));
  expect(getShownTime()).toBe("Sisa 00:00:00");
  expect(onEnd).toHaveBeenCalledTimes(1);
});
