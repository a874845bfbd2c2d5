/*
 * Turns the path of a picture into image data. The width is limited first and becomes part of the
 * cache key, and the drawing work sits in a callback that is handed to the cache. That callback
 * tries the product pictures, then the list of scene patterns, and answers with a 404 error if
 * neither knows the path.
 */
import { brands } from "../catalog/brands.ts";
import { findCampaignById, findCategoryById } from "../catalog/categories.ts";
import { colors } from "../catalog/options.ts";
import { findProductById } from "../catalog/products.ts";
import { RequestError } from "../handler.ts";
import { createBannerScene } from "./bannerLayouts.ts";
import { banners } from "./banners.ts";
import { benefitDrawings, createBenefitScene } from "./benefitPictures.ts";
import {
  createBrandBannerScene,
  createBrandCardScene,
  createBrandNameScene,
  createBrandTileScene,
} from "./brandPictures.ts";
import {
  createCategoryBannerScene,
  createCategoryHeaderScene,
  createCategoryThumbnailScene,
} from "./categoryPictures.ts";
import { getOrDrawPicture } from "./pictureCache.ts";
import { renderProductPicture } from "./productPictures.ts";
import { renderScene, type Scene } from "./scenes.ts";

/** The real back end has a cache folder for each size of its product pictures. The folder's name is part of the URL. */
const widthByCacheFolder: Record<string, number> = {
  "7f988686ae92f738a61b8c5f7cbb3af3": 360,
  bab90ea924d2169442c3d90b18a8dd80: 360,
  be6951619997835d3dd0aacca5e7d3fc: 860,
  f66a825c95de6ea7b2776658ca367f02: 860,
};

/**
 * Applies to product pictures when neither the request nor the cache folder gives a width.
 */
const defaultWidth = 480;
const minWidth = 16;
const maxWidth = 1600;

const brandSceneCreators: Record<string, typeof createBrandTileScene> = {
  mark: createBrandNameScene,
  banner: createBrandBannerScene,
  tall: createBrandCardScene,
};

/**
 * Categories come first, so a campaign with the same id as a category would not be reached. An
 * unknown id gives undefined, which later leads to the 404 error.
 */
function createCategoryPicture(id: string, createScene: typeof createCategoryBannerScene) {
  const category = findCategoryById(Number(id)) ?? findCampaignById(Number(id));
  return category && createScene(category);
}

function createBannerPicture(name: string) {
  const banner = banners[name];
  return banner && createBannerScene(banner);
}

/** `id` and `format` are the parts of the path that the regular expression captures. */
type SceneCreator = (id: string, format?: string) => Scene | undefined;

/**
 * The patterns cover the whole path from start to end, so "menu/12-header.png" does not match the
 * thumbnail pattern.
 */
const sceneCreatorsByPath: [pattern: RegExp, createScene: SceneCreator][] = [
  [/^banner\/([\w-]+)\.png$/, createBannerPicture],
  [/^blog\/([\w-]+)\.png$/, (name) => createBannerPicture(`blog-${name}`)],
  [/^benefit\/(\w+)\.png$/, (name) => benefitDrawings[name] && createBenefitScene(benefitDrawings[name])],
  [/^catalog\/category\/(\d+)\.png$/, (id) => createCategoryPicture(id, createCategoryBannerScene)],
  [/^menu\/(\d+)-header\.png$/, (id) => createCategoryPicture(id, createCategoryHeaderScene)],
  [/^menu\/(\d+)\.png$/, (id) => createCategoryPicture(id, createCategoryThumbnailScene)],
  [
    /^brand\/(\d+)(?:-(mark|banner|tall))?\.png$/,
    (id, format = "") => {
      const brand = brands.find((one) => one.id === Number(id));
      const createScene = brandSceneCreators[format] ?? createBrandTileScene;
      return brand && createScene(brand);
    },
  ],
];

/**
 * The last three numbers are the product, the colour and the view. The greedy `.*` lets the name
 * contain numbers too: "catalog/product/shirt-2-118-4-1.jpg" gives product 118, colour 4 and view
 * 1.
 */
const productPicturePattern = /^catalog\/product\/(?:cache\/([0-9a-f]{32})\/)?.*-(\d+)-(\d+)-(\d+)\.\w+$/;

function drawProductPicture(path: string, width?: number) {
  const [, cacheFolder = "", id, colorId, view] = productPicturePattern.exec(path) ?? [];
  const product = findProductById(Number(id));
  // Searches all colours of the catalogue, not just those of the product. An unknown colour id
  // falls back to the product's first colour.
  const color = colors.find((one) => one.id === Number(colorId)) ?? product?.colors[0];
  if (!product || !color) return undefined;
  // A requested width takes precedence over the folder: 600 with a folder for 860 gives 600.
  const finalWidth = width ?? widthByCacheFolder[cacheFolder] ?? defaultWidth;
  return renderProductPicture(product.look, color.hex, Number(view), finalWidth);
}

function drawScene(path: string, width?: number) {
  for (const [pattern, createScene] of sceneCreatorsByPath) {
    const [, id, format] = pattern.exec(path) ?? [];
    // A pattern that matches but finds no scene does not end the search.
    const scene = id && createScene(id, format);
    if (scene) return renderScene(scene, width);
  }
  return undefined;
}

export function drawPicture(path: string, requestedWidth?: number): Promise<Buffer> {
  // A width of 5 becomes 16, and 5000 becomes 1600. Limiting it before the key is built lets all
  // oversized requests share one cache entry.
  const width = requestedWidth && Math.min(maxWidth, Math.max(minWidth, Math.round(requestedWidth)));
  return getOrDrawPicture(`${path}@${width ?? ""}`, async () => {
    // `drawProductPicture` returns undefined directly, not as a promise, when it finds no product.
    // This is what lets `??` move on to the scenes.
    const picture = await (drawProductPicture(path, width) ?? drawScene(path, width));
    if (!picture) throw new RequestError(404, "Gambar tidak ditemukan.");
    return picture;
  });
}
