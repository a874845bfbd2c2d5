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
import { renderScene } from "./scenes.ts";

/** The real back end has a cache folder for each size of its product pictures. The folder's name is part of the URL. */
const widthByCacheFolder: Record<string, number> = {
  "7f988686ae92f738a61b8c5f7cbb3af3": 360,
  bab90ea924d2169442c3d90b18a8dd80: 360,
  be6951619997835d3dd0aacca5e7d3fc: 860,
  f66a825c95de6ea7b2776658ca367f02: 860,
};

const defaultWidth = 480;
const minWidth = 16;
const maxWidth = 1600;

const brandSceneCreators: Record<string, typeof createBrandTileScene> = {
  mark: createBrandNameScene,
  banner: createBrandBannerScene,
  tall: createBrandCardScene,
};

/** `groups` are the parts of the path that the regular expression has captured. */
type PictureRenderer = (width: number | undefined, ...groups: string[]) => Promise<Buffer> | undefined;

const renderersByPath: [pattern: RegExp, render: PictureRenderer][] = [
  [
    /^catalog\/product\/(?:cache\/([0-9a-f]{32})\/)?.*-(\d+)-(\d+)-(\d+)\.\w+$/,
    (width, folder, id, colorId, view) => {
      const product = findProductById(Number(id));
      const color = colors.find((one) => one.id === Number(colorId)) ?? product?.colors[0];
      if (!product || !color) return undefined;
      const finalWidth = width ?? widthByCacheFolder[folder ?? ""] ?? defaultWidth;
      return renderProductPicture(product.look, color.hex, Number(view), finalWidth);
    },
  ],
  [
    /^(?:banner|(blog))\/([\w-]+)\.png$/,
    (width, blog, name) => {
      const banner = banners[blog ? `blog-${name}` : (name ?? "")];
      return banner && renderScene(createBannerScene(banner), width);
    },
  ],
  [
    /^benefit\/(\w+)\.png$/,
    (width, name = "") => {
      const drawBenefit = benefitDrawings[name];
      return drawBenefit && renderScene(createBenefitScene(drawBenefit), width);
    },
  ],
  [/^catalog\/category\/(\d+)\.png$/, (width, id) => drawCategoryPicture(id, createCategoryBannerScene, width)],
  [/^menu\/(\d+)-header\.png$/, (width, id) => drawCategoryPicture(id, createCategoryHeaderScene, width)],
  [/^menu\/(\d+)\.png$/, (width, id) => drawCategoryPicture(id, createCategoryThumbnailScene, width)],
  [
    /^brand\/(\d+)(?:-(mark|banner|tall))?\.png$/,
    (width, id, format) => {
      const brand = brands.find((one) => one.id === Number(id));
      const createScene = brandSceneCreators[format ?? ""] ?? createBrandTileScene;
      return brand && renderScene(createScene(brand), width);
    },
  ],
];

function drawCategoryPicture(
  id: string | undefined,
  createScene: typeof createCategoryBannerScene,
  width: number | undefined,
) {
  const category = findCategoryById(Number(id)) ?? findCampaignById(Number(id));
  return category && renderScene(createScene(category), width);
}

function throwPictureNotFound(): never {
  throw new RequestError(404, "Gambar tidak ditemukan.");
}

export function drawPicture(path: string, requestedWidth?: number): Promise<Buffer> {
  const width = requestedWidth && Math.min(maxWidth, Math.max(minWidth, Math.round(requestedWidth)));
  for (const [pattern, render] of renderersByPath) {
    const match = pattern.exec(path);
    if (!match) continue;
    const draw = () => render(width, ...match.slice(1)) ?? throwPictureNotFound();
    return getOrDrawPicture(`${path}@${width ?? ""}`, draw);
  }
  return throwPictureNotFound();
}
