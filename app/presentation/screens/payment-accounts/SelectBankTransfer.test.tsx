/*
 * Renders the option list with two banks and checks the initial mark, the callback and the moved
 * mark after a press.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import type { ScreenProps } from "../../../routing/routeParams";
import { SelectBankTransfer } from "./SelectBankTransfer";

test("marks the default option and returns the chosen one to the previous screen", async () => {
  const callback = jest.fn();
  const [bca, bni] = [
    { id: "1", title: "BCA" },
    { id: "2", title: "BNI" },
  ];
  // The default option is a spread copy, so the first check passes only if options are matched by
  // content rather than by reference.
  const route = { params: { data: [bca, bni], defaultOption: { ...bca }, callback } };
  await render(<SelectBankTransfer {...({ route } as unknown as ScreenProps<"SelectBankTransfer">)} />);
  const option = (name: string) => screen.getByRole("radio", { name });
  expect(option("BCA")).toBeChecked();
  await fireEvent.press(option("BNI"));
  expect(callback).toHaveBeenCalledWith(bni);
  expect(option("BNI")).toBeChecked();
});
