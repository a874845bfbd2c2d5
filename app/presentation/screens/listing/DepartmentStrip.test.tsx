import { render, screen } from "@testing-library/react-native";
import { DepartmentStrip } from "./DepartmentStrip";

const createDepartment = (value: unknown, title: string) => ({ value: value as string, title, child: [] });
const women = createDepartment("3", "Wanita");

test.each([
  ["all departments, in a tab that the back end didn't send", [women], {}, "Semua"],
  ["all departments, in the tab that the back end sent", [createDepartment(0, "Semua"), women], {}, "Semua"],
  ["the chosen department", [women], { root_categories: [{ parentValue: "3", child: [women] }] }, "Wanita"],
])("selects %s", async (_name, values, selection, selectedTitle) => {
  const groups = [{ field: "root_categories", title: "Divisi", values }];
  await render(<DepartmentStrip filterGroups={groups} selection={selection} onChange={() => {}} />);
  expect(screen.getAllByRole("button")).toHaveLength(2);
  expect(screen.getByRole("button", { selected: true })).toHaveTextContent(selectedTitle);
});
