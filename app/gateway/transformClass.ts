import { createMissingDataError } from "./parseResponse";

/** A class of records that always have all fields. Fields that the response lacks keep their default values. */
type Model<Instance = unknown> = {
  new (): Instance;
  /** Needed for fields whose default value doesn't show their type, such as an empty list. */
  fieldTypes?: () => Record<string, unknown>;
};

/**
 * The type of the values that a shape describes. A shape is an example: `""` means a string, `0` a number, `false` a
 * boolean, `[shape]` a list, and `{ field: shape }` a record with optional fields. A class means a record that has all
 * fields.
 */
export type RecordType<Shape> = "keepUnconverted" extends keyof Shape
  ? Exclude<Shape["keepUnconverted"], undefined>
  : Shape extends Model<infer Instance>
    ? Instance
    : Shape extends readonly (infer Item)[]
      ? RecordType<Item>[]
      : Shape extends WithRequiredKey<infer Key extends keyof Shape>
        ? { [Name in Exclude<keyof Shape, Key | typeof REQUIRED_KEY>]?: RecordType<Shape[Name]> } & {
            [Name in Key]: RecordType<Shape[Name]>;
          }
        : Shape extends object
          ? { [Name in keyof Shape]?: RecordType<Shape[Name]> }
          : Shape;

/** The shape of a value that must not be converted. For a list of such values, write `keepUnconverted<Value[]>([])`. */
export const keepUnconverted = <Value>(list?: Value) => list as Value & { readonly keepUnconverted?: Value };

const REQUIRED_KEY = Symbol();

type WithRequiredKey<Key> = { readonly [REQUIRED_KEY]: Key };

/** `transformClass` rejects a response without this key. From lists, it removes the records without the key. */
export const withRequiredKey = <Shape extends object, Key extends keyof Shape>(key: Key, shape: Shape) =>
  Object.assign(shape, { [REQUIRED_KEY]: key }) as Shape & WithRequiredKey<Key>;

/**
 * Converts a response to the type of its shape, because the back end mixes up types. For example, it sends numbers as
 * texts and an empty list as `{}`. Values that can't be converted are left out. Fields that aren't in the shape stay.
 */
export async function transformClass<Shape>(response: Promise<unknown>, shape: Shape): Promise<RecordType<Shape>> {
  const body = await response;
  const record = convertToShape(body ?? createEmptyResult(shape), shape);
  const key = getRequiredKey(shape);
  if (key && !hasKey(record, key)) throw createMissingDataError(body);
  return record as RecordType<Shape>;
}

/** The back end can send an empty response instead of an empty list or an empty page of results. */
function createEmptyResult(shape: unknown): object | undefined {
  if (Array.isArray(shape)) return [];
  const fields = typeof shape === "function" ? getFieldShapes(shape as Model) : shape;
  const isPage = typeof fields === "object" && fields !== null && "items" in fields;
  return isPage ? {} : undefined;
}

export const transformClassArray = <Shape>(response: Promise<unknown>, shape: Shape) =>
  transformClass(response, [shape]);

/** Like `transformClass`, but for data that has already been loaded. */
export const convertToShape = <Shape>(value: unknown, shape: Shape) =>
  convertValueToShape(value, shape) as RecordType<Shape> | undefined;

type Fields = Record<string, unknown>;

const getRequiredKey = (shape: unknown) => (shape as Partial<WithRequiredKey<string>> | undefined)?.[REQUIRED_KEY];
const hasKey = (record: unknown, key: string) => (record as Fields | undefined)?.[key] !== undefined;

/** How the back end writes a missing date. */
const NO_DATE = /^(?:0000-00-00|-0001-11-30)/;

/** A list of products contains many thousand values, so the most frequent cases come first. */
function convertValueToShape(value: unknown, shape: unknown): unknown {
  if (value === null || value === undefined) return undefined;
  if (typeof value === "object") return convertObjectToShape(value, shape);
  if (typeof value === "string" && NO_DATE.test(value)) return undefined;
  if (shape === undefined || typeof value === typeof shape) return value;
  if (typeof shape === "string") return typeof value === "boolean" ? undefined : String(value);
  if (typeof shape === "number") return parseNumber(value);
  if (typeof shape === "boolean") return value === "true" || Number(value) > 0;
  if (!Array.isArray(shape)) return undefined;
  // The back end can send an empty list as "", and the list `["a"]` as "a".
  if (!value) return [];
  const list = convertItemsToShape([value], shape[0]);
  return list.length > 0 ? list : undefined;
}

function convertObjectToShape(value: object, shape: unknown): unknown {
  if (Array.isArray(shape)) return convertItemsToShape(toArray(value), shape[0]);
  if (shape === undefined)
    return Array.isArray(value) ? convertItemsToShape(value, undefined) : copyConvertedFields({}, value, {});
  if (typeof shape === "object") return copyConvertedFields({}, value, shape as Fields);
  if (typeof shape !== "function") return undefined;
  const record = new (shape as Model<Fields>)();
  return copyConvertedFields(record, value, getFieldShapes(shape as Model));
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

function convertItemsToShape(values: unknown[], shape: unknown): unknown[] {
  const key = getRequiredKey(shape);
  const list: unknown[] = [];
  for (const value of values) {
    if (isEmptyRecord(value)) continue;
    const item = convertValueToShape(value, shape);
    if (item !== undefined && (!key || hasKey(item, key))) list.push(item);
  }
  return list;
}

const isEmptyRecord = (value: unknown) =>
  typeof value === "object" && !Array.isArray(value) && Object.keys(value ?? {}).length === 0;

function copyConvertedFields(record: Fields, response: object, shapes: Fields): unknown {
  for (const name of Object.keys(response)) {
    // Skip this field, because copying it would replace the record's prototype.
    if (name === "__proto__") continue;
    const shape = Object.hasOwn(shapes, name) ? shapes[name] : undefined;
    const value = convertValueToShape((response as Fields)[name], shape);
    if (value !== undefined) record[name] = value;
  }
  return record;
}

const shapesByModel = new Map<Model, Fields>();

function getFieldShapes(model: Model): Fields {
  const shapes = shapesByModel.get(model) ?? { ...(new model() as Fields), ...model.fieldTypes?.() };
  shapesByModel.set(model, shapes);
  return shapes;
}
