import { NavigationContainer } from "@react-navigation/native";
import { fireEvent, render, screen } from "@testing-library/react-native";
import { TabSlider } from "./TabSlider";

const promotion = (subtitle: string, tab: string) => ({ type: "slide", slide: { subtitle, banner_id: tab } });

const page = (...children: ReturnType<typeof promotion>[]) => (
  <NavigationContainer>
    <TabSlider node={{ type: "slider", children }} />
  </NavigationContainer>
);

const getPromotions = () => screen.queryAllByRole("button").map((tile) => tile.props.accessibilityLabel);

test("each tab shows its own promotions, also after the content has changed", async () => {
  const first = page(promotion("Cicilan", "Bank"), promotion("Poin", "Toko"), promotion("Cashback", "Bank"));
  const { rerender } = await render(first);
  expect(getPromotions()).toEqual(["Cicilan", "Cashback"]);
  await fireEvent.press(screen.getByRole("tab", { name: "Toko" }));
  expect(getPromotions()).toEqual(["Poin"]);

  await rerender(page(promotion("Debit", "Bank"), promotion("Voucher", "Toko")));
  expect(getPromotions()).toEqual(["Voucher"]);
  await rerender(page(promotion("Debit", "Bank")));
  expect(getPromotions()).toEqual(["Debit"]);
  expect(screen.getAllByRole("tab")).toHaveLength(1);
});
