type FilterEntryValue = { value?: string | number; title?: string; valueSelected?: boolean };

/** A selected filter. Its values are in `child`, or in `value` if the filter comes from a link. */
export type FilterEntry = FilterEntryValue & { parentValue?: string; child?: FilterEntryValue[] };

/** The selected filters by their field. The fields in `PLAIN_FIELDS` contain plain values instead of entries. */
export type FilterSelection = { [field: string]: FilterEntry[] | (string | number)[] | string | number | undefined };

const PLAIN_FIELDS = ["product_list_order", "am_is_new", "productSearchedIds"];

/** Category and price have their own rules. All other fields use `getInnermostEntries`. */
const valueGetters: Record<string, (entries: FilterEntry[]) => FilterEntryValue[]> = {
  // The entries only group the selected categories, which are in their `child` lists.
  cat: (entries) => entries.flatMap(({ child }) => child ?? []),
  // Shoppers can select only one price range. It is the `child` of the last entry. Entries from links have no `child`, so
  // all of them count.
  price: (entries) => {
    const latest = entries.at(-1)?.child;
    return latest?.length ? latest : entries;
  },
};

const getInnermostEntries = (entries: FilterEntry[]) =>
  entries.flatMap((entry) => (entry.child?.length ? entry.child : [entry]));

function formatFilterValue(field: string, selected: FilterSelection[string]): string {
  if (PLAIN_FIELDS.includes(field)) return String(selected ?? "");
  if (!Array.isArray(selected)) return "";
  const entries = selected.filter((entry) => typeof entry === "object");
  const getValues = valueGetters[field] ?? getInnermostEntries;
  const values = getValues(entries).map(({ value }) => value ?? "");
  return [...new Set(values)].filter((value) => value !== "").join(",");
}

type ListingRequest = {
  categoryId?: number;
  page: number;
  pageSize: number;
  selection?: FilterSelection;
  keyword?: string;
};

export function buildListingQuery(request: ListingRequest): Record<string, string | number> {
  const { categoryId = 0, page, pageSize, selection = {}, keyword } = request;
  const query: Record<string, string | number> = {
    ...(keyword && { q: keyword, product_list_order: "new" }),
    ...(categoryId > 0 && { cat: categoryId, categoryId }),
    p: page,
    limit: pageSize,
  };
  // The shopper's selection can replace the sort order and the category.
  for (const [field, selected] of Object.entries(selection)) {
    const value = formatFilterValue(field, selected);
    if (value !== "") query[field] = value;
  }
  return query;
}
