import { render, screen } from "@testing-library/react-native";
import { DivisionStrip } from "./DivisionStrip";

const division = (value: unknown, title: string) => ({ value: value as string, title, child: [] });
const women = division("3", "Wanita");

test.each([
  ["its own entry for all of them", [women], {}, "Semua"],
  ["that of the back end", [division(0, "Semua"), women], {}, "Semua"],
  ["a chosen one", [women], { root_categories: [{ parentValue: "3", child: [women] }] }, "Wanita"],
])("the strip of divisions marks %s", async (_name, values, selection, marked) => {
  const groups = [{ field: "root_categories", title: "Divisi", values }];
  await render(<DivisionStrip filterGroups={groups} selection={selection} onChange={() => {}} />);
  expect(screen.getAllByRole("button")).toHaveLength(2);
  expect(screen.getByRole("button", { selected: true })).toHaveTextContent(marked);
});
