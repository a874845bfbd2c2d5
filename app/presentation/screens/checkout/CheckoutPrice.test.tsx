/*
 * Renders the price summary from a cart alone, as it looks before any totals arrive.
 */
import { render, screen } from "@testing-library/react-native";
import { CheckoutPrice } from "./CheckoutPrice";

test("shows amounts that add up before the totals of the checkout are loaded", async () => {
  const discount_detail = [{ code: "HEMAT", amount: 10_000 }];
  const cart = { subtotal: 100_000, discount_amount: -10_000, discount_detail, grand_total: 90_000 };
  await render(<CheckoutPrice cart={cart} />);
  const amounts = screen.getAllByText(/Rp/).map(({ children }) => children.join(""));
  // In the order of the rows: 100.000 less 10.000 leaves 90.000.
  expect(amounts).toEqual(["Rp 100.000", "-Rp 10.000", "Rp 90.000"]);
});
