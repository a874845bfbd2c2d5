import { toRecord, transformClass, transformClassArray, unchecked, withRequiredKey } from "./transformClass";

class Picture {
  file = "";
}

class Item {
  static readonly members = () => ({ pictures: [Picture], parts: [Item] });
  name = "?";
  pictures: Picture[] = [];
  parts: Item[] = [];
}

const line = withRequiredKey("id", { id: 0, price: 0, name: "", isFree: false, tags: [""], bought: { at: "" } });

test("an answer becomes models at every depth, without its nulls", async () => {
  const answer = { name: null, code: 7, pictures: [null, null, { file: "a.jpg" }], parts: [{ name: "b" }] };
  const item = await transformClass(Promise.resolve(answer), Item);

  expect(item).toEqual(
    Object.assign(new Item(), {
      code: 7,
      pictures: [Object.assign(new Picture(), { file: "a.jpg" })],
      parts: [Object.assign(new Item(), { name: "b" })],
    }),
  );
  expect(item.pictures[0]).toBeInstanceOf(Picture);
  expect(item.parts[0]?.pictures).not.toBe(item.pictures);
});

test.each([
  ["numbers as texts", { id: "7", price: "25000.0000" }, { id: 7, price: 25_000 }],
  ["texts as numbers", { name: 12 }, { name: "12" }],
  ["no text as a flag", { name: false, tags: [true, "a"] }, { tags: ["a"] }],
  ["false as a text", { isFree: "0" }, { isFree: false }],
  ["false in words", { isFree: "false" }, { isFree: false }],
  ["true as a number", { isFree: 1 }, { isFree: true }],
  ["true in words", { isFree: "true" }, { isFree: true }],
  ["an empty list as a record", { tags: {} }, { tags: [] }],
  ["a list with gaps as a record", { tags: { 1: "a", 3: 5 } }, { tags: ["a", "5"] }],
  ["a record where a list is due", { tags: { kind: "none" } }, { tags: [] }],
  ["an empty list as a text", { tags: "" }, { tags: [] }],
  ["a list of one text as a text", { tags: "a" }, { tags: ["a"] }],
  ["no date", { bought: { at: "0000-00-00 00:00:00" } }, { bought: {} }],
  ["no date, worked out", { bought: { at: "-0001-11-30 00:00:00" } }, { bought: {} }],
  ["nothing at all", { price: "", name: null, isFree: null, bought: null }, {}],
  ["what is of another kind", { price: "gratis", name: { a: 1 }, bought: "" }, {}],
  [
    "what the shape doesn't name",
    { other: "1", constructor: { a: null, b: 2 } },
    { other: "1", constructor: { b: 2 } },
  ],
])("the back end sends %s", (_name, answer, record) => expect(toRecord(answer, line)).toEqual(record));

test("a list has only its records, nothing stays nothing, a failure stays the same failure", async () => {
  const failure = { status: 404, message: "", code: null };
  const rows = { 0: { id: 1 }, 2: null, 5: {}, 6: "x", 7: { id: "2" }, 8: { price: 5 } };
  expect(await transformClassArray(Promise.resolve(rows), line)).toEqual([{ id: 1 }, { id: 2 }]);
  expect(await transformClassArray(Promise.resolve(["1", 2]), unchecked<string | number>())).toEqual(["1", 2]);
  expect(await transformClass(Promise.resolve(undefined), Item)).toBeUndefined();
  await expect(transformClass(Promise.reject(failure), Item)).rejects.toBe(failure);
});

test("nothing is an empty list, and an empty page", async () => {
  class Page {
    items: Picture[] = [];
  }
  const read = [[line], { items: [line] }, Page].map((shape) => transformClass(Promise.resolve(null), shape));
  expect(await Promise.all(read)).toEqual([[], {}, new Page()]);
});

test.each([null, [], {}, { price: 5 }, "ok", true])("without its key a record is no answer: %j", async (answer) => {
  const read = transformClass(Promise.resolve(answer), line);
  await expect(read).rejects.toEqual({ status: 502, message: "", code: null });
});

test("an answer can't replace the methods of a model", async () => {
  const item = await transformClass(Promise.resolve(JSON.parse('{"__proto__": {"name": "x"}}')), Item);
  expect(item).toBeInstanceOf(Item);
});
