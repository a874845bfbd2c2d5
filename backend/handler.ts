import type { JsonObject, Member, Shop } from "./records.ts";

export type HandlerRequest = {
  shop: Shop;
  method: string;
  origin: string;
  /** The origin of the payment providers. */
  providerOrigin: string;
  /** Links into the application start with this text, such as "kelvanti://" on a phone. */
  appBaseUrl: string;
  params: Record<string, string>;
  query: Record<string, string>;
  body: JsonObject;
  member?: Member;
};

export type Handler = (request: HandlerRequest) => unknown;
export type Handlers = Record<string, Handler>;

type MessageParameters = Record<string, string | number | null> | (string | number)[];
export type FieldError = { message: string; parameters: MessageParameters };

/** The application fills in the message: a list belongs to "%1" and "%2", and an object to names such as "%sku". */
export class RequestError extends Error {
  readonly status: number;
  readonly parameters?: MessageParameters;
  /** The reasons, if several fields are rejected at once. */
  readonly errors?: FieldError[];

  constructor(status: number, message: string, parameters?: MessageParameters, errors?: FieldError[]) {
    super(message);
    this.status = status;
    this.parameters = parameters;
    this.errors = errors;
  }
}

/** After an unexpected error, the response doesn't contain the reason. */
export const internalErrorMessage =
  "Internal Error. Details are available in Magento log file. Report ID: webapi-5f3a1c9e7b2d4";

export const isJsonObject = (value: unknown): value is JsonObject =>
  typeof value === "object" && value !== null && !Array.isArray(value);

export const toJsonObject = (value: unknown): JsonObject => (isJsonObject(value) ? value : {});
export const toArray = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);
export const toText = (value: unknown) => (typeof value === "string" || typeof value === "number" ? String(value) : "");
export const toNumber = (value: unknown) => Number(toText(value)) || 0;

export function requireMember({ member }: HandlerRequest): Member {
  // The application recognizes this message by its exact text, including "%resources", and doesn't show it.
  if (!member)
    throw new RequestError(401, "The consumer isn't authorized to access %resources.", { resources: "self" });
  return member;
}

/** After the last page, returns the last page again. */
export function getPage<Item>(items: Item[], requestedPage: number, size: number): Item[] {
  const lastPage = Math.ceil(items.length / size);
  const page = Math.min(requestedPage, lastPage);
  return items.slice((page - 1) * size, page * size);
}

const defaultPageSize = 20;
const maxPageSize = 100;

export function paginate<Item>(items: Item[], query: Record<string, string>) {
  const size = toNumber(query["searchCriteria[page_size]"]) || defaultPageSize;
  if (size > maxPageSize) throw new RequestError(400, "Maximum SearchCriteria pageSize is %max", { max: maxPageSize });
  const page = toNumber(query["searchCriteria[current_page]"]) || 1;
  return {
    items: getPage(items, page, size),
    total_count: items.length,
    search_criteria: { filter_groups: [], page_size: size, current_page: page },
  };
}

/**
 * `…[0][field]=status&…[0][value]=complete,closed` filters the field "status" by the values "complete" and "closed".
 */
export function getFilterValues(query: Record<string, string>, field: string): string[] | undefined {
  const isFilterField = (key: string) => /\[filters\]\[\d+\]\[field\]$/.test(key);
  const fieldKey = Object.keys(query).find((key) => isFilterField(key) && query[key] === field);
  if (!fieldKey) return undefined;
  const valueKey = fieldKey.replace("[field]", "[value]");
  return query[valueKey]?.split(",");
}
