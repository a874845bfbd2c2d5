import { lacking } from "./readAnswer";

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
export type RecordOf<Shape> = "asItComes" extends keyof Shape
  ? Exclude<Shape["asItComes"], undefined>
  : Shape extends Model<infer Instance>
    ? Instance
    : Shape extends readonly (infer Item)[]
      ? RecordOf<Item>[]
      : Shape extends Keyed<infer Key extends keyof Shape>
        ? { [Name in Exclude<keyof Shape, Key | typeof KEY>]?: RecordOf<Shape[Name]> } & {
            [Name in Key]: RecordOf<Shape[Name]>;
          }
        : Shape extends object
          ? { [Name in keyof Shape]?: RecordOf<Shape[Name]> }
          : Shape;

/** In a shape, a member that stays as it comes; with `[]` a list of such. */
export const asItComes = <Value>(list?: Value) => list as Value & { readonly asItComes?: Value };

const KEY = Symbol();

type Keyed<Key> = { readonly [KEY]: Key };

/** The shape of a record that is none without this member: lists leave it out, and an answer without it is no answer. */
export const keyedBy = <Shape extends object, Key extends keyof Shape>(key: Key, shape: Shape) =>
  Object.assign(shape, { [KEY]: key }) as Shape & Keyed<Key>;

/**
 * Brings an answer of the back end into its shape. The back end writes some numbers and flags as texts and some texts as
 * numbers, an empty text as `false`, an empty list as `{}`, one with gaps as a record, and no date as "0000-00-00" or what
 * that works out to. What is null or of another kind counts as missing; members that the shape doesn't name come along as
 * they are.
 */
export async function transformClass<Shape>(answer: Promise<unknown>, shape: Shape): Promise<RecordOf<Shape>> {
  const body = await answer;
  const record = recordOf(body ?? emptyOf(shape), shape);
  const key = keyOf(shape);
  if (key && !hasKey(record, key)) throw lacking(body);
  return record as RecordOf<Shape>;
}

/** Who has no list yet is answered with nothing instead of an empty one, or a page without `items`. */
function emptyOf(shape: unknown): [] | undefined {
  const members = typeof shape === "function" ? membersOf(shape as Model) : Object(shape);
  return Array.isArray(shape) || "items" in members ? [] : undefined;
}

/** The same for an answer that is a list. */
export const transformClassArray = <Shape>(answer: Promise<unknown>, shape: Shape) => transformClass(answer, [shape]);

/** The same for what is there already, such as a part of an answer that has no shape of its own. */
export const recordOf = <Shape>(value: unknown, shape: Shape) => inShape(value, shape) as RecordOf<Shape> | undefined;

type Members = Record<string, unknown>;

const keyOf = (shape: unknown) => (shape as Partial<Keyed<string>> | undefined)?.[KEY];
const hasKey = (record: unknown, key: string) => (record as Members | undefined)?.[key] !== undefined;

const NO_DATE = /^(?:0000-00-00|-0001-11-30)/;

/** Lists hold hundreds of products, each with hundreds of values: the first lines serve most of them. */
function inShape(value: unknown, shape: unknown): unknown {
  if (value === null || value === undefined) return undefined;
  if (typeof value === "object") return ofObject(value, shape);
  if (typeof value === "string" && NO_DATE.test(value)) return undefined;
  if (shape === undefined || typeof value === typeof shape) return value;
  if (typeof shape === "string") return typeof value === "boolean" ? undefined : String(value);
  if (typeof shape === "number") return numberOf(value);
  if (typeof shape === "boolean") return value === "true" || Number(value) > 0;
  if (!Array.isArray(shape)) return undefined;
  // A list of one text may come as that text, and an empty one as an empty text.
  const list = listOf(value ? [value] : [], shape[0]);
  return value && list.length === 0 ? undefined : list;
}

function ofObject(value: object, shape: unknown): unknown {
  if (Array.isArray(shape)) return listOf(itemsOf(value), shape[0]);
  if (shape === undefined) return Array.isArray(value) ? listOf(value, undefined) : fill({}, value, {});
  if (typeof shape === "function") return fill(new (shape as Model<Members>)(), value, membersOf(shape as Model));
  return typeof shape === "object" ? fill({}, value, shape as Members) : undefined;
}

function numberOf(value: unknown): number | undefined {
  const number = value === "" ? Number.NaN : Number(value);
  return Number.isFinite(number) ? number : undefined;
}

/** Of a list, or of a record with numbers for names, as they come. Anything else has none. */
export function itemsOf(value: unknown): unknown[] {
  if (Array.isArray(value)) return value;
  if (typeof value !== "object" || value === null) return [];
  return Object.keys(value).every((name) => Number.isInteger(Number(name))) ? Object.values(value) : [];
}

function listOf(values: unknown[], shape: unknown): unknown[] {
  const key = keyOf(shape);
  const list: unknown[] = [];
  for (const value of values) {
    if (isEmptyRecord(value)) continue;
    const item = inShape(value, shape);
    if (item !== undefined && (!key || hasKey(item, key))) list.push(item);
  }
  return list;
}

const isEmptyRecord = (value: unknown) =>
  typeof value === "object" && !Array.isArray(value) && Object.keys(value ?? {}).length === 0;

function fill(record: Members, answer: object, members: Members): unknown {
  for (const name of Object.keys(answer)) {
    // JSON can carry a member of this name; copying it would replace the record's prototype.
    if (name === "__proto__") continue;
    const value = inShape((answer as Members)[name], Object.hasOwn(members, name) ? members[name] : undefined);
    if (value !== undefined) record[name] = value;
  }
  return record;
}

const known = new Map<Model, Members>();

function membersOf(model: Model): Members {
  const members = known.get(model) ?? { ...(new model() as Members), ...model.members?.() };
  known.set(model, members);
  return members;
}
