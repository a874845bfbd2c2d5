/*
 * Checks when `useReloadAfterReturn` may call `reload`, by faking the return to the application,
 * the order progress and whether the screen is in front.
 */
import { act, renderHook } from "@testing-library/react-native";
import type { PropsWithChildren } from "react";
import { testShop } from "../../../data/testShop";
import { appState } from "../../../platform/appState";
import { setOrderProgress } from "../../../state/checkout";
import { IsScreenInFrontContext } from "../../components/base/IsScreenInFrontContext";
import { useReloadAfterReturn } from "./useReloadAfterReturn";

test("reloads once after a return, but not before an order has ended and the checkout is visible", async () => {
  // The mock keeps the listener out of the real application state but records it, so that the test
  // can call it.
  const onAppStateChange = jest.spyOn(appState, "onChange").mockReturnValue(() => {});
  const { store, wrapper: StoreProvider } = testShop({});
  // The wrapper reads this variable when it renders, so a new value needs a `rerender` to take
  // effect.
  let isInFront = true;
  const wrapper = ({ children }: PropsWithChildren) => (
    <StoreProvider>
      <IsScreenInFrontContext value={isInFront}>{children}</IsScreenInFrontContext>
    </StoreProvider>
  );
  const reload = jest.fn();
  const { rerender } = await renderHook(() => useReloadAfterReturn(reload), { wrapper });
  const leaveAndReturn = () => act(() => onAppStateChange.mock.lastCall?.[0]("active"));
  await leaveAndReturn();
  expect(reload).toHaveBeenCalledTimes(1);

  await act(() => store.dispatch(setOrderProgress("ongoing")));
  await leaveAndReturn();
  // The end of the order alone must not reload: the count stays at 1 while the screen is covered,
  // and becomes 2 once it is in front.
  isInFront = false;
  await rerender({});
  await act(() => store.dispatch(setOrderProgress()));
  expect(reload).toHaveBeenCalledTimes(1);
  isInFront = true;
  await rerender({});
  expect(reload).toHaveBeenCalledTimes(2);
});
