import { NavigationContainer } from "@react-navigation/native";
import { fireEvent, render, screen } from "@testing-library/react-native";
import { TabSlider } from "./TabSlider";

const promotion = (subtitle: string, banner_id: string) => ({ type: "slide", slide: { subtitle, banner_id } });

const page = (...children: ReturnType<typeof promotion>[]) => (
  <NavigationContainer>
    <TabSlider node={{ type: "slider", children }} />
  </NavigationContainer>
);

const names = (role: "tab" | "button") => screen.queryAllByRole(role).map((one) => one.props.accessibilityLabel);
const tabs = () => screen.getAllByRole("tab").map((tab) => tab.props["aria-selected"]);

test("tabs hold their own promotions, also of content that arrives later", async () => {
  const first = page(promotion("Cicilan", "Bank"), promotion("Poin", "Toko"), promotion("Cashback", "Bank"));
  const { rerender } = await render(first);
  expect(names("button")).toEqual(["Cicilan", "Cashback"]);
  await fireEvent.press(screen.getByRole("tab", { name: "Toko" }));
  expect(names("button")).toEqual(["Poin"]);

  await rerender(page(promotion("Debit", "Bank"), promotion("Voucher", "Toko")));
  expect(names("button")).toEqual(["Voucher"]);
  await rerender(page(promotion("Debit", "Bank")));
  expect(names("button")).toEqual(["Debit"]);
  expect(tabs()).toHaveLength(1);
});
