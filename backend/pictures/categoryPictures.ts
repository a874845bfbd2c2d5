import { type Product, products } from "../catalog/products.ts";
import { inkOn, type Placed, type Scene, wall } from "./scenes.ts";

type Category = { id: number; name: string; level?: number };

const walls = ["#ead7cb", "#cfd8dc", "#efdfb4", "#d5dccd", "#ecd5d8", "#dcd2c0"];
const wallOf = (id: number) => walls[((id % 10) + Math.floor(id / 10)) % walls.length] ?? "#ead7cb";

/** Things of different kinds from all over the category; each category picks its own. */
function examples(id: number, count: number): Product[] {
  const order = (product: Product) => (product.id * 7919 + id * 31) % 10_007;
  const found = products
    .filter(({ categories }) => categories.includes(id))
    .sort((one, other) => order(one) - order(other));
  const kinds = new Map(found.map((product) => [product.look.drawing, product]));
  return [...kinds.values()].slice(0, count);
}

const goods = ({ look, colors }: Product, x: number, y: number, width: number, turn = 0): Placed => ({
  look,
  color: colors[0]?.hex ?? "#ffffff",
  x,
  y,
  width,
  turn,
});

export const categoryBanner = ({ id, name }: Category): Scene => {
  const color = wallOf(id);
  return {
    width: 780,
    height: 358,
    background: wall(780, 358, color, "sun", 0.7),
    goods: examples(id, 3).map((product, place) => goods(product, 400 + place * 145, 182, 250, place * 6 - 6)),
    words: [
      { x: 44, y: 176, size: Math.min(54, 400 / name.length), text: name, ink: inkOn(color), weight: 700, spacing: -1 },
      { x: 46, y: 214, size: 20, text: "Pilihan Kelvanti", ink: inkOn(color), weight: 400 },
    ],
  };
};

/** The low banner over what the menu holds in a department. */
export const categoryHeader = ({ id, name }: Category): Scene => {
  const color = wallOf(id);
  return {
    width: 1074,
    height: 303,
    background: wall(1074, 303, color, "sun", 0.76),
    goods: examples(id, 4).map((product, place) => goods(product, 500 + place * 155, 156, 205, place * 6 - 9)),
    words: [
      { x: 56, y: 154, size: name.length > 8 ? 52 : 68, text: name, ink: inkOn(color), weight: 700, spacing: -1 },
      { x: 58, y: 202, size: 26, text: "Pilihan Kelvanti", ink: inkOn(color), weight: 400 },
    ],
  };
};

/** Departments show a row of things on no ground, the others one thing on a tile. */
export const categoryThumbnail = ({ id, level = 1 }: Category): Scene =>
  level === 1
    ? {
        width: 400,
        height: 196,
        background: "",
        goods: examples(id, 3).map((product, place) => goods(product, 72 + place * 126, 98, 148)),
      }
    : {
        width: 160,
        height: 160,
        background: wall(160, 160, wallOf(id)),
        goods: examples(id, 1).map((product) => goods(product, 80, 80, 122)),
      };
