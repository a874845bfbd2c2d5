// Finds out what a picture's address means, and keeps what was drawn.

import { Refusal } from "../answer.ts";
import { brands } from "../catalog/brands.ts";
import { campaignById, categoryById } from "../catalog/categories.ts";
import { colors } from "../catalog/options.ts";
import { productById } from "../catalog/products.ts";
import { bannerScene, banners } from "./banners.ts";
import { benefitScene, benefitThings } from "./benefitPictures.ts";
import { brandBanner, brandCard, brandMark, brandTile } from "./brandPictures.ts";
import { categoryBanner, categoryHeader, categoryThumbnail } from "./categoryPictures.ts";
import { goodsPicture } from "./goodsPictures.ts";
import { kept } from "./pictureStore.ts";
import { scenePicture } from "./scenes.ts";

/** The back end keeps each size of its pictures in a folder of its own. */
const widths: Record<string, number> = {
  "7f988686ae92f738a61b8c5f7cbb3af3": 360,
  bab90ea924d2169442c3d90b18a8dd80: 360,
  be6951619997835d3dd0aacca5e7d3fc: 860,
  f66a825c95de6ea7b2776658ca367f02: 860,
};

const usualWidth = 480;
const mostWidth = 1600;

type Draw = (width: number | undefined, ...parts: string[]) => Promise<Buffer> | undefined;

const addresses: [pattern: RegExp, draw: Draw][] = [
  [
    /^catalog\/product\/(?:cache\/([0-9a-f]{32})\/)?.*-(\d+)-(\d+)-(\d+)\.\w+$/,
    (width, folder, id, colorId, view) => {
      const product = productById(Number(id));
      const color = colors.find((one) => one.id === Number(colorId)) ?? product?.colors[0];
      return (
        product &&
        color &&
        goodsPicture(product.look, color.hex, Number(view), width ?? widths[folder ?? ""] ?? usualWidth)
      );
    },
  ],
  [
    /^(?:banner|(blog))\/([\w-]+)\.png$/,
    (width, blog, name) => {
      const banner = banners[blog ? `blog-${name}` : (name ?? "")];
      return banner && scenePicture(bannerScene(banner), width);
    },
  ],
  [
    /^benefit\/(\w+)\.png$/,
    (width, name = "") => {
      const thing = benefitThings[name];
      return thing && scenePicture(benefitScene(thing), width);
    },
  ],
  [/^catalog\/category\/(\d+)\.png$/, (width, id) => forCategory(id, categoryBanner, width)],
  [/^menu\/(\d+)-header\.png$/, (width, id) => forCategory(id, categoryHeader, width)],
  [/^menu\/(\d+)\.png$/, (width, id) => forCategory(id, categoryThumbnail, width)],
  [
    /^brand\/(\d+)(?:-(mark|banner|tall))?\.png$/,
    (width, id, form) => {
      const brand = brands.find((one) => one.id === Number(id));
      const scene = { mark: brandMark, banner: brandBanner, tall: brandCard }[form ?? ""] ?? brandTile;
      return brand && scenePicture(scene(brand), width);
    },
  ],
];

function forCategory(id: string | undefined, scene: typeof categoryBanner, width: number | undefined) {
  const category = categoryById(Number(id)) ?? campaignById(Number(id));
  return category && scenePicture(scene(category), width);
}

function missing(): never {
  throw new Refusal(404, "Gambar tidak ditemukan.");
}

export function drawPicture(path: string, wantedWidth?: number): Promise<Buffer> {
  const width = wantedWidth && Math.min(mostWidth, Math.max(16, Math.round(wantedWidth)));
  for (const [pattern, draw] of addresses) {
    const found = pattern.exec(path);
    if (found) return kept(`${path}@${width ?? ""}`, () => draw(width, ...found.slice(1)) ?? missing());
  }
  return missing();
}
