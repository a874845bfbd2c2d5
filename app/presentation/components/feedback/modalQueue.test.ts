import { createModalQueue } from "./modalQueue";

test("a sheet that another one leads to comes once that one has gone", () => {
  const enter = createModalQueue();
  const shown: string[] = [];
  const open = (name: string) => enter(() => shown.push(name));

  const closeSizes = open("sizes");
  const closeQuestion = open("question");
  open("chart");
  expect(shown).toEqual(["sizes"]);
  closeQuestion();
  closeSizes();
  expect(shown).toEqual(["sizes"]);
  jest.runAllTimers();
  expect(shown).toEqual(["sizes", "chart"]);
});
