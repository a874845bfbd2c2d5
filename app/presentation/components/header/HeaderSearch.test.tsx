import { fireEvent, render, screen } from "@testing-library/react-native";
import { HeaderSearch } from "./HeaderSearch";

test("passes early input to the screen once, as soon as the screen is ready", async () => {
  const [type, search] = [jest.fn(), jest.fn()];
  const { rerender } = await render(<HeaderSearch />);
  const field = screen.getByLabelText("Cari di Kelvanti");
  await fireEvent.changeText(field, "kemeja");
  await fireEvent(field, "submitEditing", { nativeEvent: { text: "kemeja" } });
  const readyHeader = <HeaderSearch inputAliasSearch={type} pressSearchKeyboard={search} />;
  await rerender(readyHeader);
  await rerender(readyHeader);
  expect(type.mock.calls).toEqual([["kemeja"]]);
  expect(search.mock.calls).toEqual([["kemeja"]]);
});
