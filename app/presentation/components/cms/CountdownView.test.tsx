import { act, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { testShop } from "../../../data/testShop";
import { getCMS } from "../../../state/home";
import { CountdownView } from "./CountdownView";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));
const shown = () => screen.getByRole("timer").props.accessibilityLabel;

test("a sale counts down to the home page without it; one that left the screen asks for nothing", async () => {
  const { store } = testShop({});
  const dispatch = jest.spyOn(store, "dispatch");
  const requests = () => dispatch.mock.calls.filter(([{ type }]) => type === getCMS.type);
  const sale = (timeLeft: number) => (
    <Provider store={store}>
      <CountdownView subTitle="Berakhir Dalam" timeLeft={timeLeft} />
    </Provider>
  );
  const { rerender, unmount } = await render(sale(360_001.4));
  expect(shown()).toBe("Berakhir Dalam 100:00:01");

  await rerender(sale(3));
  await wait(2);
  expect(shown()).toBe("Berakhir Dalam 00:00:01");
  expect(requests()).toEqual([]);
  await wait(1);
  expect(shown()).toBe("Berakhir Dalam 00:00:00");
  expect(requests()).toMatchObject([[{ payload: "new-mobile-home-page" }]]);

  await rerender(sale(5));
  await wait(1);
  expect(shown()).toBe("Berakhir Dalam 00:00:04");
  await unmount();
  await wait(10);
  expect(requests()).toHaveLength(1);
});
