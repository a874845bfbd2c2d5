/** Groups the items in the order in which their days first occur. Times are texts such as "2023-05-01 09:05". */
export function groupByDay<Item>(items: readonly Item[], getTime: (item: Item) => string | undefined) {
  const days = new Map<string, Item[]>();
  for (const item of items) {
    const [date = ""] = (getTime(item) ?? "").split(" ");
    days.set(date, [...(days.get(date) ?? []), item]);
  }
  return [...days].map(([date, data]) => ({ date, data }));
}
