import { type ColoredProduct, placeProducts, type Scene, type SceneText } from "./scenes.ts";

export type Banner = {
  layout: keyof typeof layouts;
  color: string;
  /** The small line above the title. In a coupon, the voucher's code. */
  kicker: string;
  title: string[];
  text?: string;
  products: ColoredProduct[];
};

/** Creates the scene for each kind of banner. Sizes are in pixels, for screens with a pixel ratio of 2. */
const layouts = {
  /** The large banner at the top of the home page. */
  tall: (banner: Banner): Scene => {
    const lastTitleY = 172 + (banner.title.length - 1) * 78;
    const [first, second, third] = banner.products;
    return {
      width: 780,
      height: 998,
      background: { color: banner.color, shape: "arch", position: 0.56 },
      products: placeProducts([second, 606, 660, 400, 6], [first, 310, 700, 500, -4], [third, 620, 850, 260, 0]),
      texts: [
        { x: 62, y: 92, size: 23, text: banner.kicker.toUpperCase(), spacing: 4 },
        ...createTitleLines(banner.title, { x: 58, y: 172, size: 72 }),
        { x: 62, y: lastTitleY + 48, size: 25, text: banner.text ?? "", weight: 400 },
      ],
      button: { x: 60, y: lastTitleY + 78, width: 230, height: 60, text: "Belanja" },
    };
  },
  wide: (banner: Banner): Scene => createWideBannerScene(banner, { width: 780, height: 264, titleSize: 46 }),
  strip: ({ color, title }: Banner): Scene => ({
    width: 780,
    height: 102,
    background: { color },
    texts: [{ x: 32, y: 61, size: 29, text: title.join(" ") }],
    button: { x: 604, y: 24, width: 144, height: 54, text: "Lihat" },
  }),
  /** The banner at the top of the promotion screen. */
  top: (banner: Banner): Scene => createWideBannerScene(banner, { width: 780, height: 408, titleSize: 58 }),
  /** A large banner between the products of the clearance sale. */
  poster: (banner: Banner): Scene => {
    const [first, second] = banner.products;
    return {
      width: 780,
      height: 631,
      background: { color: banner.color, shape: "sun", position: 0.56 },
      products: placeProducts([second, 560, 410, 330, 8], [first, 290, 430, 400, -5]),
      texts: [
        { x: 60, y: 84, size: 23, text: banner.kicker.toUpperCase(), spacing: 4 },
        ...createTitleLines(banner.title, { x: 58, y: 152, size: 60 }),
        { x: 60, y: 196, size: 25, text: banner.text ?? "", weight: 400 },
      ],
    };
  },
  /** A card in the list of promotions. */
  card: (banner: Banner): Scene => createWideBannerScene(banner, { width: 560, height: 290, titleSize: 40 }),
  /** The home page shows only the middle of this picture, so the texts and products need wide margins. */
  news: (banner: Banner): Scene => {
    const { products = [], texts = [] } = layouts.card(banner);
    return {
      width: 560,
      height: 385,
      background: { color: banner.color, shape: "sun", position: 0.68, radius: 104 },
      products: products.map((product) => ({ ...product, y: product.y + 48 })),
      texts: texts.map((line) => ({ ...line, x: line.x + 20, y: line.y + 48 })),
    };
  },
  /** A tile of the flash sale. */
  tile: ({ color, kicker, title, products }: Banner): Scene => ({
    width: 340,
    height: 594,
    background: { color, shape: "sun" },
    products: placeProducts([products[0], 170, 350, 330, 0]),
    texts: [
      { x: 170, y: 62, size: 20, text: kicker, anchor: "middle", weight: 500 },
      { x: 170, y: 112, size: 42, text: title.join(" "), anchor: "middle", weight: 700 },
    ],
  }),
  /**
   * The other tiles of the flash sale scroll over this one. Its background is transparent and shows the row's colour.
   */
  saleGround: (banner: Banner): Scene => ({
    ...layouts.tile(banner),
    background: '<circle cx="170" cy="297" r="141" fill="#ffffff" opacity=".13"/>',
    ink: "#ffffff",
  }),
  coupon: ({ color, kicker, title, text = "" }: Banner): Scene => ({
    width: 538,
    height: 160,
    background: `<rect width="538" height="160" rx="18" fill="${color}"/><path d="M392 20V140" stroke="#ffffff" stroke-opacity=".6" stroke-width="3" stroke-dasharray="8 8"/><circle cx="392" cy="0" r="14" fill="#ffffff"/><circle cx="392" cy="160" r="14" fill="#ffffff"/>`,
    ink: "#ffffff",
    texts: [
      { x: 30, y: 62, size: 27, text: title.join(" "), weight: 700 },
      { x: 30, y: 104, size: 20, text, weight: 400 },
      { x: 465, y: 88, size: 130 / Math.max(6, kicker.length * 0.72), text: kicker, anchor: "middle" },
    ],
  }),
  half: (banner: Banner): Scene => ({
    width: 360,
    height: 406,
    background: { color: banner.color, shape: "arch" },
    products: placeProducts([banner.products[1], 252, 236, 230, 7], [banner.products[0], 142, 216, 290, -4]),
  }),
};

const titleLineHeight = 1.08;

const createTitleLines = (title: string[], { x, y, size }: { x: number; y: number; size: number }): SceneText[] =>
  title.map((text, index) => ({ x, y: y + index * size * titleLineHeight, size, text, weight: 700, spacing: -1 }));

type WideBannerSize = { width: number; height: number; titleSize: number };

function createWideBannerScene(banner: Banner, { width, height, titleSize }: WideBannerSize): Scene {
  const x = height * 0.15;
  const titleY = height / 2 - (banner.title.length * titleSize * titleLineHeight) / 2 + titleSize * 0.62;
  const kickerY = titleY - titleSize * 0.98;
  const textY = titleY + (banner.title.length - 0.35) * titleSize * titleLineHeight;
  const [first, second] = banner.products;
  return {
    width,
    height,
    background: { color: banner.color, shape: "sun", position: 0.76 },
    products: placeProducts(
      [second, width * 0.87, height * 0.54, height * 0.74, 8],
      [first, width * 0.69, height * 0.5, height * 0.86, -5],
    ),
    texts: [
      { x, y: kickerY, size: titleSize * 0.4, text: banner.kicker.toUpperCase(), spacing: 2 },
      ...createTitleLines(banner.title, { x, y: titleY, size: titleSize }),
      { x, y: textY, size: titleSize * 0.42, text: banner.text ?? "", weight: 400 },
    ],
  };
}

export const createBannerScene = (banner: Banner) => layouts[banner.layout](banner);
