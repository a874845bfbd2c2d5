import { fireEvent, render, screen } from "@testing-library/react-native";
import type { ScreenProps } from "../../../routing/routeParams";
import { SelectBankTransfer } from "./SelectBankTransfer";

test("the opener's choice is marked, though it is a copy, and another one goes back to the opener", async () => {
  const callback = jest.fn();
  const [bca, bni] = [
    { id: "1", title: "BCA" },
    { id: "2", title: "BNI" },
  ];
  const route = { params: { data: [bca, bni], defaultOption: { ...bca }, callback } };
  await render(<SelectBankTransfer {...({ route } as unknown as ScreenProps<"SelectBankTransfer">)} />);
  const option = (name: string) => screen.getByRole("radio", { name });
  expect(option("BCA")).toBeChecked();
  await fireEvent.press(option("BNI"));
  expect(callback).toHaveBeenCalledWith(bni);
  expect(option("BNI")).toBeChecked();
});
