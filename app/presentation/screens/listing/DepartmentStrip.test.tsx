import { render, screen } from "@testing-library/react-native";
import { DivisionStrip } from "./DepartmentStrip";

const division = (value: unknown, title: string) => ({ value: value as string, title, child: [] });
const women = division("3", "Wanita");

test.each([
  ["all divisions, in a tab that the back end didn't send", [women], {}, "Semua"],
  ["all divisions, in the tab that the back end sent", [division(0, "Semua"), women], {}, "Semua"],
  ["the chosen division", [women], { root_categories: [{ parentValue: "3", child: [women] }] }, "Wanita"],
])("selects %s", async (_name, values, selection, selectedTitle) => {
  const groups = [{ field: "root_categories", title: "Divisi", values }];
  await render(<DivisionStrip filterGroups={groups} selection={selection} onChange={() => {}} />);
  expect(screen.getAllByRole("button")).toHaveLength(2);
  expect(screen.getByRole("button", { selected: true })).toHaveTextContent(selectedTitle);
});
