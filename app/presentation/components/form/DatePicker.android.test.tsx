/*
 * Runs the Android picker on the actual date picker library, with mocks only for the native
 * modules beneath it. That way the tests cover the conversion between date strings and timestamps,
 * and count how often the dialog opens.
 */
import { render } from "@testing-library/react-native";
import { NativeModules } from "react-native";
import { DatePicker } from "./DatePicker";

// The modules are assigned before the library is loaded, so that it finds them even if it looks
// them up on import. All four names share one `dialog`, so a result queued for one goes to
// whichever opens first.
jest.mock("@react-native-community/datetimepicker", () => {
  const dialog = { open: jest.fn(async () => ({ action: "dismissedAction" })), dismiss: async () => true };
  const { NativeModules: modules } = jest.requireActual<{ NativeModules: object }>("react-native");
  const moduleNames = ["RNCDatePicker", "RNCTimePicker", "RNCMaterialDatePicker", "RNCMaterialTimePicker"];
  Object.assign(modules, Object.fromEntries(moduleNames.map((name) => [name, dialog])));
  return jest.requireActual("@react-native-community/datetimepicker");
});

const texts = { name: "Tanggal", pick: "Pilih", cancel: "Batal" };

test("returns the picked date without shifting it by the phone's time zone", async () => {
  // `Date.UTC` counts months from 0, so month 4 is May, and month 11 below is December.
  const result = { action: "dateSetAction", timestamp: Date.UTC(1960, 4, 3) };
  NativeModules.RNCDatePicker.open.mockResolvedValueOnce(result);
  const onPick = jest.fn();
  await render(<DatePicker isOpen value="1959-12-31" texts={texts} onPick={onPick} onDismiss={() => {}} />);
  expect(onPick).toHaveBeenCalledWith("1960-05-03");
  const options = { value: Date.UTC(1959, 11, 31), timeZoneName: "UTC" };
  expect(NativeModules.RNCDatePicker.open).toHaveBeenCalledWith(expect.objectContaining(options));
});

test("doesn't reset the open dialog when the screen renders again", async () => {
  // The mock keeps its calls from earlier tests, which would spoil the count.
  NativeModules.RNCDatePicker.open.mockClear();
  const renderPicker = () => <DatePicker isOpen texts={texts} onPick={() => {}} onDismiss={() => {}} />;
  const screen = await render(renderPicker());
  // The second render passes new callback functions, which must not open the dialog again.
  await screen.rerender(renderPicker());
  expect(NativeModules.RNCDatePicker.open).toHaveBeenCalledTimes(1);
});
