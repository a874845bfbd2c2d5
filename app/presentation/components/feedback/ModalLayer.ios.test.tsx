/*
 * Checks the phases of `LayerHost` and what it does with several layers. The tests play the part
 * of iOS: the host counts as opening until they send the `show` event, and the timers only advance
 * through `wait`.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { AccessibilityInfo, Text } from "react-native";
import { LayerHost, ModalLayer } from "./ModalLayer.ios";

/**
 * The names are also the keys, so a layer that is in the old and the new list stays mounted, and
 * one that is missing from the new list is unmounted.
 */
const renderLayers = (...names: string[]) => (
  <>
    {names.map((name) => (
      <ModalLayer key={name} name={name}>
        <Text>{name}</Text>
      </ModalLayer>
    ))}
    <LayerHost />
  </>
);
const findModals = () => screen.container.queryAll(({ type }) => type === "Modal");
const reportModalOpened = () => fireEvent(findModals()[0] as never, "show");
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test("closes the modal only after iOS has opened it, and then waits before opening the next one", async () => {
  const { rerender } = await render(renderLayers("loading"));
  // No `show` event has been sent yet, so the host must keep the `Modal` although its last layer
  // is gone.
  await rerender(renderLayers());
  expect(findModals()).toHaveLength(1);
  await reportModalOpened();
  expect(findModals()).toHaveLength(0);

  await rerender(renderLayers("sheet"));
  expect(findModals()).toHaveLength(0);
  await wait(500);
  expect(screen.getByText("sheet")).toBeVisible();
});

test("shows all layers in one modal, and only the last one to screen readers", async () => {
  const { rerender } = await render(renderLayers("sheet"));
  await reportModalOpened();
  await rerender(renderLayers("sheet", "question"));
  expect(findModals()).toHaveLength(1);
  expect(screen.queryByText("sheet", { includeHiddenElements: false })).toBeNull();
  expect(screen.getByText("question", { includeHiddenElements: false })).toBeVisible();
});

test("moves VoiceOver to a layer that opens above another one, but only when its view exists", async () => {
  const { rerender } = await render(renderLayers("sheet"));
  await reportModalOpened();
  // Runs what the first layer has left pending, so that the spy below only counts the calls for
  // the second layer.
  await wait(0);
  const moveVoiceOver = jest.spyOn(AccessibilityInfo, "sendAccessibilityEvent").mockClear();
  await rerender(renderLayers("sheet", "question"));
  expect(moveVoiceOver).not.toHaveBeenCalled();
  await wait(0);
  expect(moveVoiceOver.mock.calls).toEqual([[expect.anything(), "focus"]]);
});

test("ignores taps for a moment while a layer appears", async () => {
  await render(renderLayers("sheet"));
  const findTouchableViews = () => findModals()[0]?.queryAll(({ props }) => "onResponderGrant" in props);
  expect(findTouchableViews()).toHaveLength(1);
  await wait(300);
  expect(findTouchableViews()).toEqual([]);
});

test("tries again if iOS refuses to open the modal", async () => {
  await render(renderLayers("update"));
  // Without a `show` event, the host gives up after 2000 ms. It then spends 500 ms in "closing"
  // before it opens a new `Modal`.
  await wait(2000);
  expect(findModals()).toHaveLength(0);
  await wait(500);
  await reportModalOpened();
  // Far more than the 2000 ms limit, which must no longer apply once the modal is open.
  await wait(10_000);
  expect(screen.getByText("update")).toBeVisible();
});
