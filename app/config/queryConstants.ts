export const SearchCriteriaConditionTypes = {
  Equal: "eq",
  In: "in",
  GreaterThan: "gt",
  LessThan: "lt",
  Between: "between",
  Finset: "finset",
  Like: "like",
  From: "from",
  To: "to",
  NotEqual: "neq",
  LessThanOrEqual: "lteq",
} as const;

export const SortDirections = { Ascending: "ASC", Descending: "DESC" } as const;

export const QueryField = {
  CategoryId: "category_id",
  Visibility: "visibility",
  EntityId: "entity_id",
  Sku: "sku",
  SearchTerm: "search_term",
  RegionName: "region",
  Name: "name",
  City: "city",
  Street: "street",
} as const;

export const PageSize = { Default: 20, DefaultReview: 3, DefaultStore: 5 } as const;
