import { createMissingDataError } from "./parseResponse";

/** A class of records whose members are always there: what an answer lacks keeps the class's default. */
type Model<Instance = unknown> = {
  new (): Instance;
  /** The shapes of the members whose default doesn't tell enough: other models, and lists of one kind. */
  members?: () => Record<string, unknown>;
};

/**
 * The record that a shape stands for. A shape is an example of the record: `""` is a text, `0` a number, `false` a flag,
 * `[shape]` a list, `{ member: shape }` a record that may lack members, and a class a record without gaps.
 */
export type RecordType<Shape> = "unchecked" extends keyof Shape
  ? Exclude<Shape["unchecked"], undefined>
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

/** In a shape, a member that stays as it comes; with `[]` a list of such. */
export const unchecked = <Value>(list?: Value) => list as Value & { readonly unchecked?: Value };

const REQUIRED_KEY = Symbol();

type WithRequiredKey<Key> = { readonly [REQUIRED_KEY]: Key };

/** The shape of a record that is none without this member: lists leave it out, and an answer without it is no answer. */
export const withRequiredKey = <Shape extends object, Key extends keyof Shape>(key: Key, shape: Shape) =>
  Object.assign(shape, { [REQUIRED_KEY]: key }) as Shape & WithRequiredKey<Key>;

/**
 * Brings an answer of the back end into its shape. The back end writes some numbers and flags as texts and some texts as
 * numbers, an empty text as `false`, an empty list as `{}`, one with gaps as a record, and no date as "0000-00-00" or what
 * that works out to. What is null or of another kind counts as missing; members that the shape doesn't name come along as
 * they are.
 */
export async function transformClass<Shape>(response: Promise<unknown>, shape: Shape): Promise<RecordType<Shape>> {
  const body = await response;
  const record = toRecord(body ?? getEmptyValue(shape), shape);
  const key = getRequiredKey(shape);
  if (key && !hasKey(record, key)) throw createMissingDataError(body);
  return record as RecordType<Shape>;
}

/** Who has no list yet is answered with nothing instead of an empty one, or a page without `items`. */
function getEmptyValue(shape: unknown): [] | undefined {
  const members = typeof shape === "function" ? getModelFields(shape as Model) : Object(shape);
  return Array.isArray(shape) || "items" in members ? [] : undefined;
}

/** The same for an answer that is a list. */
export const transformClassArray = <Shape>(response: Promise<unknown>, shape: Shape) =>
  transformClass(response, [shape]);

/** The same for what is there already, such as a part of an answer that has no shape of its own. */
export const toRecord = <Shape>(value: unknown, shape: Shape) =>
  convertValue(value, shape) as RecordType<Shape> | undefined;

type Fields = Record<string, unknown>;

const getRequiredKey = (shape: unknown) => (shape as Partial<WithRequiredKey<string>> | undefined)?.[REQUIRED_KEY];
const hasKey = (record: unknown, key: string) => (record as Fields | undefined)?.[key] !== undefined;

const NO_DATE = /^(?:0000-00-00|-0001-11-30)/;

/** Lists hold hundreds of products, each with hundreds of values: the first lines serve most of them. */
function convertValue(value: unknown, shape: unknown): unknown {
  if (value === null || value === undefined) return undefined;
  if (typeof value === "object") return convertObject(value, shape);
  if (typeof value === "string" && NO_DATE.test(value)) return undefined;
  if (shape === undefined || typeof value === typeof shape) return value;
  if (typeof shape === "string") return typeof value === "boolean" ? undefined : String(value);
  if (typeof shape === "number") return parseNumber(value);
  if (typeof shape === "boolean") return value === "true" || Number(value) > 0;
  if (!Array.isArray(shape)) return undefined;
  // A list of one text may come as that text, and an empty one as an empty text.
  const list = convertList(value ? [value] : [], shape[0]);
  return value && list.length === 0 ? undefined : list;
}

function convertObject(value: object, shape: unknown): unknown {
  if (Array.isArray(shape)) return convertList(toArray(value), shape[0]);
  if (shape === undefined) return Array.isArray(value) ? convertList(value, undefined) : copyFields({}, value, {});
  if (typeof shape === "function")
    return copyFields(new (shape as Model<Fields>)(), value, getModelFields(shape as Model));
  return typeof shape === "object" ? copyFields({}, value, shape as Fields) : undefined;
}

function parseNumber(value: unknown): number | undefined {
  const number = value === "" ? Number.NaN : Number(value);
  return Number.isFinite(number) ? number : undefined;
}

/** Of a list, or of a record with numbers for names, as they come. Anything else has none. */
export function toArray(value: unknown): unknown[] {
  if (Array.isArray(value)) return value;
  if (typeof value !== "object" || value === null) return [];
  return Object.keys(value).every((name) => Number.isInteger(Number(name))) ? Object.values(value) : [];
}

function convertList(values: unknown[], shape: unknown): unknown[] {
  const key = getRequiredKey(shape);
  const list: unknown[] = [];
  for (const value of values) {
    if (isEmptyRecord(value)) continue;
    const item = convertValue(value, shape);
    if (item !== undefined && (!key || hasKey(item, key))) list.push(item);
  }
  return list;
}

const isEmptyRecord = (value: unknown) =>
  typeof value === "object" && !Array.isArray(value) && Object.keys(value ?? {}).length === 0;

function copyFields(record: Fields, response: object, members: Fields): unknown {
  for (const name of Object.keys(response)) {
    // JSON can carry a member of this name; copying it would replace the record's prototype.
    if (name === "__proto__") continue;
    const value = convertValue((response as Fields)[name], Object.hasOwn(members, name) ? members[name] : undefined);
    if (value !== undefined) record[name] = value;
  }
  return record;
}

const fieldsByModel = new Map<Model, Fields>();

function getModelFields(model: Model): Fields {
  const members = fieldsByModel.get(model) ?? { ...(new model() as Fields), ...model.members?.() };
  fieldsByModel.set(model, members);
  return members;
}
