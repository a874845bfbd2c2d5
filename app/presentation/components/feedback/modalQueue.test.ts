/*
 * Checks the order in which queued modals open.
 */
import { createModalQueue } from "./modalQueue";

test("shows the next sheet after the previous one has disappeared", () => {
  const enter = createModalQueue();
  const shown: string[] = [];
  const open = (name: string) => enter(() => shown.push(name));

  const closeSizeSheet = open("sizes");
  const closeConfirmation = open("confirmation");
  open("chart");
  expect(shown).toEqual(["sizes"]);
  // The confirmation is still waiting, so it leaves the queue at once and its callback never runs.
  closeConfirmation();
  closeSizeSheet();
  expect(shown).toEqual(["sizes"]);
  jest.runAllTimers();
  expect(shown).toEqual(["sizes", "chart"]);
});
