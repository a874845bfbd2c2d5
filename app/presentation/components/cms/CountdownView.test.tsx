import { act, render, screen } from "@testing-library/react-native";
import { IsScreenInFrontContext } from "../base/IsScreenInFrontContext";
import { CountdownView } from "./CountdownView";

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

test("a sale on a covered page stands still, and one that ended there is told on return, once", async () => {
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
  expect(shown()).toBe("Sisa 00:00:04");
  await rerender(page(true));
  expect(shown()).toBe("Sisa 00:00:02");

  await rerender(page(false));
  await wait(9);
  for (const isInFront of [true, false, true]) await rerender(page(isInFront));
  expect(shown()).toBe("Sisa 00:00:00");
  expect(onEnd).toHaveBeenCalledTimes(1);
});
