import { fireEvent, render, screen } from "@testing-library/react-native";
import { HeaderSearch } from "./HeaderSearch";

test("what is typed and sent before the page has come is searched once it is there", async () => {
  const [type, search] = [jest.fn(), jest.fn()];
  const { rerender } = await render(<HeaderSearch />);
  const field = screen.getByLabelText("Cari di Kelvanti");
  await fireEvent.changeText(field, "kemeja");
  await fireEvent(field, "submitEditing", { nativeEvent: { text: "kemeja" } });
  const page = <HeaderSearch inputAliasSearch={type} pressSearchKeyboard={search} />;
  await rerender(page);
  await rerender(page);
  expect(type.mock.calls).toEqual([["kemeja"]]);
  expect(search.mock.calls).toEqual([["kemeja"]]);
});
