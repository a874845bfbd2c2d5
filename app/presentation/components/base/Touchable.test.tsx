import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Text, View } from "react-native";
import { tapBlockerProps, tapObserverProps } from "./strayTaps";
import { Touchable } from "./Touchable";

type Tap = { on: string; x?: number; startX?: number; pause?: number; isPaymentDisabled?: boolean };

/** Triggers the same events as a phone, in the same order. Keyboards and screen readers only trigger `press`. */
async function tap({ on, x, startX = x, pause = 900 }: Tap) {
  jest.advanceTimersByTime(pause);
  const button = screen.getByText(on);
  const root = screen.getByTestId("root");
  const event = { nativeEvent: { pageX: x, pageY: 700 } };
  const isOnEmptySpace = on === "Total";
  if (isOnEmptySpace) root.props.onStartShouldSetResponder();
  if (x !== undefined) await fireEvent(root, "touchStart", { nativeEvent: { pageX: startX, pageY: 700 } });
  if (startX === x) await fireEvent.press(button, event);
  if (x !== undefined && !isOnEmptySpace) await fireEvent(button, "touchEnd", event);
  if (x !== undefined) await fireEvent(root, "touchEnd", event);
}

test.each<[name: string, taps: Tap[], payments: number]>([
  [
    "a tap on something else",
    [
      { on: "Pakai Promo", x: 300 },
      { on: "Bayar", x: 310 },
    ],
    0,
  ],
  [
    "an ignored tap",
    [
      { on: "Pakai Promo", x: 300 },
      { on: "Bayar", x: 310 },
      { on: "Bayar", x: 310 },
    ],
    1,
  ],
  [
    "a tap on another spot",
    [
      { on: "Pakai Promo", x: 300 },
      { on: "Bayar", x: 340 },
    ],
    1,
  ],
  [
    "a tap two seconds ago",
    [
      { on: "Pakai Promo", x: 300 },
      { on: "Bayar", x: 300, pause: 2000 },
    ],
    1,
  ],
  [
    "a swipe",
    [
      { on: "Pakai Promo", startX: 200, x: 300 },
      { on: "Bayar", x: 300 },
    ],
    1,
  ],
  [
    "a tap on something else and a swipe",
    [
      { on: "Pakai Promo", x: 300 },
      { on: "Total", startX: 200, x: 300 },
      { on: "Bayar", x: 300 },
    ],
    1,
  ],
  [
    "a tap that has missed the button",
    [
      { on: "Pakai Promo", x: 100 },
      { on: "Total", x: 300 },
      { on: "Bayar", x: 300 },
    ],
    1,
  ],
  [
    "a tap on the loading indicator that covers the button",
    [
      { on: "Bayar", x: 300 },
      { on: "Sedang Proses", x: 300 },
      { on: "Bayar", x: 300 },
    ],
    2,
  ],
  [
    "a tap on something else and one on the loading indicator",
    [
      { on: "Pakai Promo", x: 300 },
      { on: "Sedang Proses", x: 300, pause: 1200 },
      { on: "Bayar", x: 300, pause: 1200 },
    ],
    0,
  ],
  [
    "a tap on something else and one on the disabled button",
    [
      { on: "Pakai Promo", x: 300 },
      { on: "Bayar", x: 300, pause: 1200, isPaymentDisabled: true },
      { on: "Bayar", x: 300, pause: 1200 },
    ],
    0,
  ],
  ["a tap, with a keyboard", [{ on: "Pakai Promo", x: 300 }, { on: "Bayar" }], 1],
])("pays only if the shopper means it: after %s", async (_name, taps, payments) => {
  const pay = jest.fn();
  const renderButtons = (isPaymentDisabled?: boolean) => (
    <View testID="root" {...tapObserverProps}>
      <Touchable>
        <Text>Pakai Promo</Text>
      </Touchable>
      <Touchable ignoresStrayTaps disabled={isPaymentDisabled} onPress={pay}>
        <Text>Bayar</Text>
      </Touchable>
      <Text>Total</Text>
      <View {...tapBlockerProps}>
        <Text>Sedang Proses</Text>
      </View>
    </View>
  );
  const { rerender } = await render(renderButtons());
  jest.advanceTimersByTime(2000);
  for (const next of taps) {
    await rerender(renderButtons(next.isPaymentDisabled));
    await tap(next);
  }
  expect(pay).toHaveBeenCalledTimes(payments);
});

test("ignores a tap if the button is disabled when the finger lifts", async () => {
  const pay = jest.fn();
  const event = { nativeEvent: { pageX: 0, pageY: 0 }, currentTarget: { measure() {} }, persist() {} };
  const { rerender } = await render(<Touchable onPress={pay} />);
  await act(() => screen.getByRole("button").props.onResponderGrant(event));
  await rerender(<Touchable disabled onPress={pay} />);
  await act(() => screen.getByRole("button").props.onResponderRelease(event));
  expect(pay).not.toHaveBeenCalled();
});
