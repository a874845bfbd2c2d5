import { act, fireEvent, render, within } from "@testing-library/react-native";
import { AccessibilityInfo } from "react-native";
import { getString } from "../../../theme/getString";
import { DropDownAlert } from "./DropDownAlert";
import { DropDownHolder } from "./DropDownHolder";
import { ModalLayer } from "./ModalLayer";

test("shows alerts one after the other, and a repeated alert only once", async () => {
  const view = await render(<DropDownAlert ref={DropDownHolder.setDropDown} />);
  await act(() => {
    DropDownHolder.showErrorAlert("Tidak ada koneksi");
    DropDownHolder.showErrorAlert("Tidak ada koneksi");
    DropDownHolder.showSuccessAlert("Tersimpan");
    DropDownHolder.showInfoAlert("Periksa tanggal");
  });
  expect(view.getByRole("alert")).toHaveTextContent("ErrorTidak ada koneksi");
  await fireEvent.press(view.getByRole("alert"));
  expect(view.getByRole("alert")).toHaveTextContent("BerhasilTersimpan");
  await act(() => jest.advanceTimersByTime(5000));
  expect(view.getByRole("alert")).toHaveTextContent(`${getString("info")}Periksa tanggal`);
  await act(() => jest.advanceTimersByTime(5000));
  expect(view.queryByRole("alert")).toBeNull();
});

test("leaves time to read a long alert, unless another one is waiting", async () => {
  const view = await render(<DropDownAlert ref={DropDownHolder.setDropDown} />);
  const [first, second] = ["a", "b"].map((letter) => letter.repeat(100));
  await act(() => DropDownHolder.showErrorAlert(first));
  await act(() => jest.advanceTimersByTime(5000));
  expect(view.getByRole("alert")).toHaveTextContent(`Error${first}`);
  await act(() => DropDownHolder.showErrorAlert(second));
  await act(() => jest.advanceTimersByTime(0));
  expect(view.getByRole("alert")).toHaveTextContent(`Error${second}`);
  await act(() => jest.advanceTimersByTime(6500));
  expect(view.queryByRole("alert")).toBeNull();
});

test("explains that a cart is closed, and hides an error about missing permissions", async () => {
  const view = await render(<DropDownAlert ref={DropDownHolder.setDropDown} />);
  await act(() => {
    DropDownHolder.showErrorAlert("The consumer isn't authorized to access %resources.");
    DropDownHolder.showErrorAlert("Current customer does not have an active cart.");
  });
  expect(view.getByRole("alert")).toHaveTextContent(/^ErrorKeranjang ini sudah tidak berlaku/);
});

test("closes the error of the first attempt when the shopper tries again", async () => {
  const view = await render(<DropDownAlert ref={DropDownHolder.setDropDown} />);
  await act(() => DropDownHolder.showErrorAlert("Password salah"));
  await act(() => {
    DropDownHolder.closeError();
    DropDownHolder.showSuccessAlert("Selamat datang");
    DropDownHolder.closeError();
  });
  expect(view.getByRole("alert")).toHaveTextContent("BerhasilSelamat datang");
});

test("shows and announces an alert in the open sheet, and keeps it when the sheet closes", async () => {
  const renderScreen = (isSheetOpen: boolean) => (
    <>
      <ModalLayer name="Ukuran" isOpen={isSheetOpen}>
        {null}
      </ModalLayer>
      <DropDownAlert ref={DropDownHolder.setDropDown} />
    </>
  );
  const view = await render(renderScreen(true));
  await act(() => DropDownHolder.showErrorAlert("Pilih ukuran"));
  expect(within(view.getByLabelText("Ukuran")).getByRole("alert")).toHaveTextContent("ErrorPilih ukuran");
  expect(AccessibilityInfo.announceForAccessibility).toHaveBeenLastCalledWith("Error. Pilih ukuran");
  await view.rerender(renderScreen(false));
  expect(view.getByRole("alert")).toHaveTextContent("ErrorPilih ukuran");
});
