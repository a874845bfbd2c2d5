import { act, render, screen } from "@testing-library/react-native";
import { CountdownView } from "./CountdownView";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));
const shown = () => screen.getByRole("timer").props.accessibilityLabel;

test("a sale counts down and tells its end once its last second is over, unless it has left the screen", async () => {
  const onEnd = jest.fn();
  const sale = (timeLeft: number) => <CountdownView subTitle="Berakhir Dalam" timeLeft={timeLeft} onEnd={onEnd} />;
  const { rerender, unmount } = await render(sale(360_001.4));
  expect(shown()).toBe("Berakhir Dalam 100:00:01");

  await rerender(sale(3));
  await wait(3);
  expect(shown()).toBe("Berakhir Dalam 00:00:00");
  expect(onEnd).not.toHaveBeenCalled();
  await wait(1);
  expect(shown()).toBe("Berakhir Dalam 00:00:00");
  expect(onEnd).toHaveBeenCalledTimes(1);

  await rerender(sale(5));
  await wait(1);
  expect(shown()).toBe("Berakhir Dalam 00:00:04");
  await unmount();
  await wait(10);
  expect(onEnd).toHaveBeenCalledTimes(1);
});
