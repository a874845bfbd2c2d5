import { render } from "@testing-library/react-native";
import { NativeModules } from "react-native";
import { DatePicker } from "./DatePicker";

jest.mock("@react-native-community/datetimepicker", () => {
  const dialog = { open: jest.fn(async () => ({ action: "dismissedAction" })), dismiss: async () => true };
  const { NativeModules: modules } = jest.requireActual<{ NativeModules: object }>("react-native");
  const kinds = ["RNCDatePicker", "RNCTimePicker", "RNCMaterialDatePicker", "RNCMaterialTimePicker"];
  Object.assign(modules, Object.fromEntries(kinds.map((kind) => [kind, dialog])));
  return jest.requireActual("@react-native-community/datetimepicker");
});

test("a page that is drawn again leaves the wheels of the open dialog alone", async () => {
  const picker = () => (
    <DatePicker
      isOpen
      texts={{ name: "Tanggal", pick: "Pilih", cancel: "Batal" }}
      onPick={() => {}}
      onDismiss={() => {}}
    />
  );
  const page = await render(picker());
  await page.rerender(picker());
  expect(NativeModules.RNCDatePicker.open).toHaveBeenCalledTimes(1);
});
