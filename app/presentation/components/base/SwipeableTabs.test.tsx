import { fireEvent, render, screen } from "@testing-library/react-native";
import { TextInput } from "react-native";
import { SwipeableTabs } from "./SwipeableTabs";

test("renders a page when its tab is first opened, and keeps the typed text", async () => {
  const tabs = ["Masuk", "Daftar"].map((title) => ({ key: title, title, page: <TextInput placeholder={title} /> }));
  await render(<SwipeableTabs tabs={tabs} />);
  await fireEvent.changeText(screen.getByPlaceholderText("Masuk"), "sari@toko.id");
  expect(screen.queryByPlaceholderText("Daftar", { includeHiddenElements: true })).toBeNull();

  await fireEvent.press(screen.getByRole("tab", { name: "Daftar" }));
  expect(screen.getByPlaceholderText("Daftar")).toBeOnTheScreen();
  await fireEvent.press(screen.getByRole("tab", { name: "Masuk" }));
  expect(screen.getByDisplayValue("sari@toko.id")).toBeOnTheScreen();
});
