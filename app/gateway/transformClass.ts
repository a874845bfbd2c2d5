import { createMissingDataError } from "./parseResponse";
import { decodePlainText } from "./Utilities";

/** A class of records that always have all fields. Fields that the response lacks keep their default values. */
type Model<Instance = unknown> = {
  new (): Instance;
  /** Needed for fields whose default value doesn't show their type, such as an empty list. */
  fieldTypes?: () => Record<string, unknown>;
  /** Replaces an empty list between the records of a list. Without this value, the empty list is left out. */
  emptyItem?: object;
};

/**
 * The type of the records that an example describes. For example, `{ id: 0, isFree: false, tags: [""] }` describes
 * records of the type `{ id?: number; isFree?: boolean; tags?: string[] }`. A class describes its instances.
 */
export type RecordType<Example> = "keepTypes" extends keyof Example
  ? Exclude<Example["keepTypes"], undefined>
  : Example extends Model<infer Instance>
    ? Instance
    : Example extends readonly (infer Item)[]
      ? RecordType<Item>[]
      : Example extends WithRequiredKey<infer Key extends keyof Example>
        ? { [Name in Exclude<keyof Example, Key | typeof REQUIRED_KEY>]?: RecordType<Example[Name]> } & {
            [Name in Key]: RecordType<Example[Name]>;
          }
        : Example extends object
          ? { [Name in keyof Example]?: RecordType<Example[Name]> }
          : Example;

/**
 * Use this instead of an example if a value must keep the types that the back end has sent. For a list, write
 * `keepTypes<Value[]>([])`. `null`, missing dates, and empty records in lists are left out, as in all other values.
 */
export const keepTypes = <Value>(list?: Value) => list as Value & { readonly keepTypes?: Value };

/**
 * The example for a text that isn't HTML, but in which the back end escapes characters. The response
 * `{ name: "Kaus &amp; Rok" }` becomes `{ name: "Kaus & Rok" }`.
 */
export const escapedText: string = "&amp;";

const REQUIRED_KEY = Symbol();

type WithRequiredKey<Key> = { readonly [REQUIRED_KEY]: Key };

/** `transformClass` rejects a response without this key. From lists, it removes the records without the key. */
export const withRequiredKey = <Example extends object, Key extends keyof Example>(key: Key, example: Example) =>
  Object.assign(example, { [REQUIRED_KEY]: key }) as Example & WithRequiredKey<Key>;

/**
 * Converts the fields of a response to the types of an example, because the back end mixes up types. With the example
 * `{ id: 0, tags: [""] }`, the response `{ id: "7", tags: {} }` becomes `{ id: 7, tags: [] }`. Leaves out values that
 * can't be converted. With the example `withRequiredKey("id", { id: 0 })`, a response without an `id` is an error.
 */
export async function transformClass<Example>(
  response: Promise<unknown>,
  example: Example,
): Promise<RecordType<Example>> {
  const body = await response;
  const record = convertTypes(body ?? createEmptyResult(example), example);
  if (lacksRequiredKey(record, example)) throw createMissingDataError(body);
  return record as RecordType<Example>;
}

/** The back end can send an empty response instead of an empty list or an empty page of results. */
function createEmptyResult(example: unknown): object | undefined {
  if (Array.isArray(example)) return [];
  const fields = typeof example === "function" ? getFieldExamples(example as Model) : example;
  const isPage = typeof fields === "object" && fields !== null && "items" in fields;
  return isPage ? {} : undefined;
}

export const transformClassArray = <Example>(response: Promise<unknown>, example: Example) =>
  transformClass(response, [example]);

/** Like `transformClass`, but for data that has already been loaded. */
export const convertTypes = <Example>(value: unknown, example: Example) =>
  convertValue(value, example) as RecordType<Example> | undefined;

type Fields = Record<string, unknown>;

function lacksRequiredKey(record: unknown, example: unknown): boolean {
  const key = (example as Partial<WithRequiredKey<string>> | undefined)?.[REQUIRED_KEY];
  return key !== undefined && (record as Fields | undefined)?.[key] === undefined;
}

/** How the back end writes a missing date. */
const NO_DATE = /^(?:0000-00-00|-0001-11-30)/;

/** With the example 0, "7" becomes 7. */
function convertValue(value: unknown, example: unknown): unknown {
  if (value === null || value === undefined) return undefined;
  if (typeof value === "object") return convertObject(value, example);
  if (typeof value === "string" && NO_DATE.test(value)) return undefined;
  if (example === escapedText && typeof value === "string") return decodePlainText(value);
  const hasRightType = example === undefined || typeof value === typeof example;
  return hasRightType ? value : convertPrimitive(value, example);
}

/** Converts a text, a number or a boolean to another type. */
function convertPrimitive(value: unknown, example: unknown): unknown {
  // The back end can send `false` instead of a missing text.
  if (typeof example === "string") return typeof value === "boolean" ? undefined : String(value);
  if (typeof example === "number") return parseNumber(value);
  if (typeof example === "boolean") return value === "true" || Number(value) > 0;
  if (!Array.isArray(example)) return undefined;
  // The back end can send an empty list as "", and the list `["a"]` as "a".
  if (!value) return [];
  const onlyItem = convertValue(value, example[0]);
  return onlyItem === undefined ? undefined : [onlyItem];
}

/** The example can be a list, a record or a class. Without an example, all fields keep their types. */
function convertObject(value: object, example: unknown): unknown {
  if (example === undefined) return Array.isArray(value) ? convertItems(value) : convertFields(value, {});
  if (Array.isArray(example)) return convertItems(toArray(value), example[0]);
  if (typeof example === "object") return convertFields(value, example as Fields);
  if (typeof example !== "function") return undefined;
  const model = example as Model<Fields>;
  return convertFields(value, getFieldExamples(model), new model());
}

function parseNumber(value: unknown): number | undefined {
  if (value === "") return undefined;
  const number = Number(value);
  return Number.isFinite(number) ? number : undefined;
}

/** The back end can send a list as an object with numeric keys. Other values count as an empty list. */
export function toArray(value: unknown): unknown[] {
  if (Array.isArray(value)) return value;
  if (typeof value !== "object" || value === null) return [];
  const hasNumericKeys = Object.keys(value).every((name) => Number.isInteger(Number(name)));
  return hasNumericKeys ? Object.values(value) : [];
}

/** Leaves out invalid items, empty records and records without their required key. */
const convertItems = (values: unknown[], example?: unknown): unknown[] =>
  values
    .filter((value) => !isEmptyRecord(value))
    .map((value) => convertValue(unwrapRecord(value, example), example))
    .filter((item) => item !== undefined && !lacksRequiredKey(item, example));

/** If the example is a class, a record can be wrapped in another list, as some rows of content pages are. */
function unwrapRecord(value: unknown, example: unknown): unknown {
  if (typeof example !== "function" || !Array.isArray(value)) return value;
  return value[0] ?? (example as Model).emptyItem;
}

const isEmptyRecord = (value: unknown) =>
  typeof value === "object" && !Array.isArray(value) && Object.keys(value ?? {}).length === 0;

/**
 * Converts each field to the type of its example. With the examples `{ id: 0 }`, the response `{ id: "7", size: "40" }`
 * becomes `{ id: 7, size: "40" }`: fields without an example keep their types. `record` can contain default values.
 */
function convertFields(response: object, examples: Fields, record: Fields = {}): Fields {
  for (const [name, responseValue] of Object.entries(response)) {
    // Skip this field, because copying it would replace the record's prototype.
    if (name === "__proto__") continue;
    const example = Object.hasOwn(examples, name) ? examples[name] : undefined;
    const value = convertValue(responseValue, example);
    if (value !== undefined) record[name] = value;
  }
  return record;
}

const examplesByModel = new Map<Model, Fields>();

function getFieldExamples(model: Model): Fields {
  const examples = examplesByModel.get(model) ?? { ...(new model() as Fields), ...model.fieldTypes?.() };
  examplesByModel.set(model, examples);
  return examples;
}
