import { transformClass, transformClassArray } from "./transformClass";

class Picture {
  file = "";
}

class Item {
  static readonly nested = () => ({ pictures: Picture, parts: Item });
  name = "?";
  pictures: Picture[] = [];
  parts: Item[] = [];
}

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

test("numbers and texts become what the model declares, and a partial model adds nothing", async () => {
  class Options {
    static readonly isPartial = true;
    height = "";
    place = 0;
  }
  class Row {
    static readonly nested = () => ({ options: Options });
    options?: Options;
  }
  const rowOf = async (options: object) => (await transformClass(Promise.resolve({ options }), Row)).options;
  expect(await rowOf({ height: 300, place: "2" })).toEqual({ height: "300", place: 2 });
  expect(await rowOf({ place: "" })).toEqual({ place: "" });
});

test("a list becomes a list of models, nothing stays nothing, a failure stays the same failure", async () => {
  const failure = { status: 404, message: "", code: null };
  expect(await transformClassArray(Promise.resolve([{ file: "a" }, null]), Picture)).toEqual([{ file: "a" }]);
  expect(await transformClass(Promise.resolve(undefined), Item)).toBeUndefined();
  await expect(transformClass(Promise.reject(failure), Item)).rejects.toBe(failure);
});

test("an answer can't replace the methods of a model", async () => {
  const item = await transformClass(Promise.resolve(JSON.parse('{"__proto__": {"name": "x"}}')), Item);
  expect(item).toBeInstanceOf(Item);
});
