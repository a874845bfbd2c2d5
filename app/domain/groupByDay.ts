/** `getTime` returns a text such as "2023-05-01 09:05". The days are in the order of their first items. */
export function groupByDay<Item>(items: readonly Item[], getTime: (item: Item) => string | undefined) {
  const days = new Map<string, Item[]>();
  for (const item of items) {
    const [date = ""] = (getTime(item) ?? "").split(" ");
    days.set(date, [...(days.get(date) ?? []), item]);
  }
  return [...days].map(([date, data]) => ({ date, data }));
}
