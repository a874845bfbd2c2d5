import { Filter, FilterGroup, SearchCriteria, SortOrder } from "./SearchCriteria";

const decodeQuery = (criteria: SearchCriteria) => criteria.toQueryParams().split("&").map(decodeURIComponent);

const emptyGroup = new FilterGroup();
const statusGroup = new FilterGroup([new Filter("status", ["pending"], "in")]);

test("converts filters, order and page to a query with sorted keys", () => {
  const criteria = new SearchCriteria([emptyGroup, statusGroup], [new SortOrder("entity_id")]);
  criteria.setRequestName("quick_search_container");

  expect(decodeQuery(criteria)).toEqual([
    "searchCriteria[current_page]=1",
    "searchCriteria[filter_groups][1][filters][0][condition_type]=in",
    "searchCriteria[filter_groups][1][filters][0][field]=status",
    "searchCriteria[filter_groups][1][filters][0][value]=pending",
    "searchCriteria[page_size]=20",
    "searchCriteria[requestName]=quick_search_container",
    "searchCriteria[sort_orders][0][direction]=DESC",
    "searchCriteria[sort_orders][0][field]=entity_id",
  ]);
});

test("copies the filters and the sort orders, but not the request's name", () => {
  const criteria = new SearchCriteria().addFilterGroup(statusGroup).addSortOrder(new SortOrder("entity_id"));
  const query = criteria.toQueryParams();
  criteria.setRequestName("quick_search_container");
  expect(criteria.deepClone().toQueryParams()).toBe(query);
});

test("adds the same group only once", () => {
  const criteria = new SearchCriteria().addFilterGroup(statusGroup).addFilterGroup(statusGroup);
  expect(criteria.filter_groups).toEqual([statusGroup]);
});

test("encodes special characters in values", () => {
  const criteria = new SearchCriteria([new FilterGroup([new Filter("name", "a&b=(c)")])]);
  criteria.setDisablePaging(true);
  expect(criteria.toQueryParams()).toContain("%5Bvalue%5D=a%26b%3D%28c%29");
});

test("replaces the filter with the same field and condition, or the first one with the same field", () => {
  const group = new FilterGroup([new Filter("price", 1, "from"), new Filter("price", 9, "to")]);
  group.addFilter(new Filter("price", 5, "to"));
  expect(group.filters.map(({ value }) => value)).toEqual([1, 5]);
  group.addFilterWithoutCompareConditionType(new Filter("price", 7));
  expect(group.filters.map(({ value }) => value)).toEqual([7, 5]);
});

test("leaves out the filters when all items are requested, but not other parameters", () => {
  const criteria = new SearchCriteria([statusGroup]);
  criteria.setQueryAll(true);
  criteria.addQuery("a", "b");
  criteria.addRetrieveFilterResponse("id");
  criteria.addRetrieveFilterResponse("sku");
  expect(decodeQuery(criteria)).toEqual(["a=b", "fields=items[id,sku]", "searchCriteria=all"]);
});
