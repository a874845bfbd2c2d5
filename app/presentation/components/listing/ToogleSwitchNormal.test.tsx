import { fireEvent, render } from "@testing-library/react-native";
import { testShop } from "../../../data/testShop";
import { getProductFromCatId } from "../../../state/product";
import { ToogleSwitchNormal, TypeSwitch } from "./ToogleSwitchNormal";

test("the switch begins as the listing was filtered, tells each change, and is cleared without a word", async () => {
  const { store, wrapper } = testShop({});
  const search_criteria = { filter_groups: [{}, { filters: [{ field: "am_is_new" }] }] };
  store.dispatch(getProductFromCatId.success({ byId: {}, ids: [], search_criteria }));
  const change = jest.fn();
  const drawn = (reset: boolean) => (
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
  const view = await render(drawn(false), { wrapper });
  const positions = () => ["new", "other"].map((name) => view.getByLabelText(name).props.on);
  expect(positions()).toEqual([true, false]);

  for (const value of [false, true]) await fireEvent(view.getByLabelText("new"), "valueChange", value);
  await view.rerender(drawn(true));
  expect(positions()).toEqual([false, false]);
  expect(change.mock.calls).toEqual([
    [false, "new"],
    [true, "new"],
  ]);
});
