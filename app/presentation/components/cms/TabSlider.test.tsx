import { NavigationContainer } from "@react-navigation/native";
import { fireEvent, render, screen } from "@testing-library/react-native";
import { TabSlider } from "./TabSlider";

const promotion = (subtitle: string, banner_id: string) => ({ type: "slide", slide: { subtitle, banner_id } });

const page = (...children: ReturnType<typeof promotion>[]) => (
  <NavigationContainer>
    <TabSlider node={{ type: "slider", children }} />
  </NavigationContainer>
);

const getLabels = (role: "tab" | "button") =>
  screen.queryAllByRole(role).map((element) => element.props.accessibilityLabel);
const getSelectedStates = () => screen.getAllByRole("tab").map((tab) => tab.props["aria-selected"]);

test("each tab shows its own promotions, also after the content has changed", async () => {
  const first = page(promotion("Cicilan", "Bank"), promotion("Poin", "Toko"), promotion("Cashback", "Bank"));
  const { rerender } = await render(first);
  expect(getLabels("button")).toEqual(["Cicilan", "Cashback"]);
  await fireEvent.press(screen.getByRole("tab", { name: "Toko" }));
  expect(getLabels("button")).toEqual(["Poin"]);

  await rerender(page(promotion("Debit", "Bank"), promotion("Voucher", "Toko")));
  expect(getLabels("button")).toEqual(["Voucher"]);
  await rerender(page(promotion("Debit", "Bank")));
  expect(getLabels("button")).toEqual(["Debit"]);
  expect(getSelectedStates()).toHaveLength(1);
});
