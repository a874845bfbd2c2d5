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

const texts = { name: "Tanggal", pick: "Pilih", cancel: "Batal" };

test("a birthday is the picked day also where clocks went differently then", async () => {
  const picked = { action: "dateSetAction", timestamp: Date.UTC(1960, 4, 3) };
  NativeModules.RNCDatePicker.open.mockResolvedValueOnce(picked);
  const pick = jest.fn();
  await render(<DatePicker isOpen value="1959-12-31" texts={texts} onPick={pick} onDismiss={() => {}} />);
  expect(pick).toHaveBeenCalledWith("1960-05-03");
  const opened = { value: Date.UTC(1959, 11, 31), timeZoneName: "UTC" };
  expect(NativeModules.RNCDatePicker.open).toHaveBeenCalledWith(expect.objectContaining(opened));
});

test("a page that is drawn again leaves the wheels of the open dialog alone", async () => {
  NativeModules.RNCDatePicker.open.mockClear();
  const picker = () => <DatePicker isOpen texts={texts} onPick={() => {}} onDismiss={() => {}} />;
  const page = await render(picker());
  await page.rerender(picker());
  expect(NativeModules.RNCDatePicker.open).toHaveBeenCalledTimes(1);
});
