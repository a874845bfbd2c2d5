import { fireEvent, render } from "@testing-library/react-native";
import { ModalDatePicker } from "./ModalDatePicker";

test("only a picked day counts as a birth date, not a dismissal", async () => {
  const report = jest.fn();
  const view = await render(<ModalDatePicker value={null} onPress={report} isDisableDropdown />);
  const field = view.getByRole("button", { name: /Tanggal Lahir/ });

  await fireEvent.press(field);
  await fireEvent.press(view.getByText("Batal"));
  expect(report).not.toHaveBeenCalled();
  expect(view.queryByText("Batal")).toBeNull();
  expect(view.getByText("DD / MM / YYYY")).toBeOnTheScreen();

  await fireEvent.press(field);
  await fireEvent.press(view.getByText("Pilih"));
  expect(report).toHaveBeenCalledWith(new Date(1999, 11, 31));
  expect(view.getByText("31 / 12 / 1999")).toBeOnTheScreen();
});
