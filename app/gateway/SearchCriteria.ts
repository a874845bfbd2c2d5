import { PageSize, SearchCriteriaConditionTypes, SortDirections } from "../config/queryConstants";
import { type QueryRecord, toQueryString } from "./queryString";
import { Utilities } from "./Utilities";

type ConditionType = (typeof SearchCriteriaConditionTypes)[keyof typeof SearchCriteriaConditionTypes];
type SortDirection = (typeof SortDirections)[keyof typeof SortDirections];

export class Filter {
  field: string;
  value: string | number | readonly string[];
  condition_type: ConditionType;

  constructor(field: string, value: Filter["value"], conditionType?: ConditionType) {
    this.field = field;
    this.value = value;
    this.condition_type = conditionType || SearchCriteriaConditionTypes.Equal;
  }
}

/** A result must match at least one filter of each group. */
export class FilterGroup {
  filters: Filter[];
  id = Utilities.getRandomArbitrary(1, 100_000);

  constructor(filters: Filter[] = []) {
    this.filters = filters;
  }

  addFilter(filter: Filter): this {
    const isSame = ({ field, condition_type }: Filter) =>
      field === filter.field && condition_type === filter.condition_type;
    replaceOrAppend(this.filters, filter, isSame);
    return this;
  }

  addFilterWithoutCompareConditionType(filter: Filter): this {
    replaceOrAppend(this.filters, filter, ({ field }) => field === filter.field);
    return this;
  }
}

export class SortOrder {
  field: string;
  direction: SortDirection;

  constructor(field: string, direction?: SortDirection) {
    this.field = field;
    this.direction = direction || SortDirections.Descending;
  }
}

export abstract class AbstractQueryModel {
  protected query: QueryRecord = {};
  protected fields: string[] = [];

  addQuery(key: string, value: QueryRecord[string]): void {
    this.query[key] = value;
  }

  removeQuery(key: string): void {
    delete this.query[key];
  }

  /** If any field is added, the items of the response contain only the added fields. */
  addRetrieveFilterResponse(field: string): void {
    this.fields.push(field);
  }

  getRetrieveFilterFields(): string[] {
    return this.fields;
  }

  protected buildQueryString(criteria: QueryRecord): string {
    const fields = this.fields.length > 0 && { fields: `items[${this.fields.join(",")}]` };
    return toQueryString({ ...this.query, ...criteria, ...fields });
  }
}

export class SearchCriteria extends AbstractQueryModel {
  filter_groups: FilterGroup[];
  sort_orders: SortOrder[];
  current_page: number;
  page_size: number;
  private isQueryAll = false;
  private isDisablePaging = false;
  private requestName = "";

  constructor(filterGroups: FilterGroup[] = [], sortOrders: SortOrder[] = [], currentPage = 1, pageSize = 0) {
    super();
    this.filter_groups = filterGroups;
    this.sort_orders = sortOrders;
    this.current_page = currentPage || 1;
    this.page_size = pageSize || PageSize.Default;
  }

  addFilterGroup(group: FilterGroup): this {
    replaceOrAppend(this.filter_groups, group, ({ id }) => id === group.id);
    return this;
  }

  addSortOrder(order: SortOrder): this {
    this.sort_orders.push(order);
    return this;
  }

  setQueryAll(flag: boolean): void {
    this.isQueryAll = flag;
  }

  setDisablePaging(flag: boolean): void {
    this.isDisablePaging = flag;
  }

  setRequestName(name: string): void {
    this.requestName = name;
  }

  /** Copies only the filters and the sort orders. */
  deepClone(): SearchCriteria {
    const groups = this.filter_groups.map(({ id, filters }) => Object.assign(new FilterGroup([...filters]), { id }));
    return new SearchCriteria(
      groups,
      this.sort_orders.map(({ field, direction }) => new SortOrder(field, direction)),
    );
  }

  toQueryParams(): string {
    if (this.isQueryAll) return this.buildQueryString({ searchCriteria: "all" });

    const criteria: QueryRecord = {};
    const addFields = (path: string, fields: object) => {
      for (const [name, value] of Object.entries(fields)) criteria[`searchCriteria${path}[${name}]`] = value;
    };
    for (const [groupIndex, { filters }] of this.filter_groups.entries()) {
      for (const [index, filter] of filters.entries())
        addFields(`[filter_groups][${groupIndex}][filters][${index}]`, filter);
    }
    for (const [index, order] of this.sort_orders.entries()) addFields(`[sort_orders][${index}]`, order);
    if (!this.isDisablePaging) addFields("", { page_size: this.page_size, current_page: this.current_page });
    if (this.requestName) addFields("", { requestName: this.requestName });
    return this.buildQueryString(criteria);
  }
}

function replaceOrAppend<Entry>(list: Entry[], entry: Entry, isSame: (other: Entry) => boolean): void {
  const index = list.findIndex(isSame);
  if (index < 0) list.push(entry);
  else list[index] = entry;
}
