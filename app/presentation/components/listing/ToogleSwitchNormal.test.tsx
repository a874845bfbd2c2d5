import { act, fireEvent, render, renderHook } from "@testing-library/react-native";
import { flushPendingWork, testShop } from "../../../data/testShop";
import { createListingState } from "./listingState";
import { ToogleSwitchNormal, TypeSwitch } from "./ToogleSwitchNormal";
import { useListing } from "./useListing";

test("is on if the listing was filtered by its field, reports taps, and turns off silently when reset", async () => {
  // PHP sends a list with gaps as an object.
  const search_criteria = { filter_groups: { 1: {}, 3: { filters: [{ field: "am_is_new" }] } } };
  const { wrapper } = testShop({ "GET rest/V1/catalog/category/products": { search_criteria } });
  const listing = await renderHook(() => useListing(() => createListingState({ catId: 30 })), { wrapper });
  await act(async () => {
    listing.result.current.load();
    await flushPendingWork();
  });

  const change = jest.fn();
  const renderSwitches = (reset: boolean) => (
    <>
      <ToogleSwitchNormal
        accessibilityLabel="new"
        typeProduct={TypeSwitch.NewProduct}
        reset={reset}
        onChangeSwitch={change}
      />
      <ToogleSwitchNormal accessibilityLabel="other" />
    </>
  );
  const view = await render(renderSwitches(false), { wrapper });
  // React Native's switch for Android has the property `on` instead of `value`.
  const positions = () => ["new", "other"].map((name) => view.getByLabelText(name).props.on);
  expect(positions()).toEqual([true, false]);

  for (const value of [false, true]) await fireEvent(view.getByLabelText("new"), "valueChange", value);
  await view.rerender(renderSwitches(true));
  expect(positions()).toEqual([false, false]);
  expect(change.mock.calls).toEqual([
    [false, "new"],
    [true, "new"],
  ]);
});
