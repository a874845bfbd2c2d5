import { act, fireEvent, render } from "@testing-library/react-native";
import { DropDownAlert } from "./DropDownAlert";
import { DropDownHolder } from "./DropDownHolder";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test("alerts wait for each other, and one that waits is not repeated", async () => {
  const view = await render(<DropDownAlert ref={DropDownHolder.setDropDown} />);
  await act(() => {
    DropDownHolder.showErrorAlert("Tidak ada koneksi");
    DropDownHolder.showErrorAlert("Tidak ada koneksi");
    DropDownHolder.showErrorAlert("The consumer isn't authorized to access %resources.");
    DropDownHolder.showErrorAlert("Current customer does not have an active cart.");
    DropDownHolder.showSuccessAlert("Tersimpan");
    DropDownHolder.showInfoAlert("Periksa tanggal");
  });
  expect(view.getByRole("alert")).toHaveTextContent("ErrorTidak ada koneksi");
  await fireEvent.press(view.getByRole("alert"));
  expect(view.getByRole("alert")).toHaveTextContent(/^ErrorKeranjang ini sudah tidak aktif/);
  await fireEvent.press(view.getByRole("alert"));
  expect(view.getByRole("alert")).toHaveTextContent("BerhasilTersimpan");
  await act(() => jest.advanceTimersByTime(5000));
  expect(view.getByRole("alert")).toHaveTextContent("InfomationPeriksa tanggal");
  await act(() => jest.advanceTimersByTime(5000));
  expect(view.queryByRole("alert")).toBeNull();
});

test("the error of a first try makes way for what the second one brings", async () => {
  const view = await render(<DropDownAlert ref={DropDownHolder.setDropDown} />);
  await act(() => DropDownHolder.showErrorAlert("Password salah"));
  await act(() => {
    DropDownHolder.closeError();
    DropDownHolder.showSuccessAlert("Selamat datang");
    DropDownHolder.closeError();
  });
  expect(view.getByRole("alert")).toHaveTextContent("BerhasilSelamat datang");
});
