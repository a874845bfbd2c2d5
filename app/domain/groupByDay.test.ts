import { groupByDay } from "./groupByDay";

test("groups unsorted records by day, and keeps their order", () => {
  const items = ["2023-05-01 09:05", "2023-05-02 08:00", "2023-05-01 17:40"];
  expect(groupByDay(items, (time) => time)).toEqual([
    { date: "2023-05-01", data: [items[0], items[2]] },
    { date: "2023-05-02", data: [items[1]] },
  ]);
});
