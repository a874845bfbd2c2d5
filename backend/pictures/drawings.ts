/*
 * Connects the name of each drawing with the function that draws it. All functions take a look and
 * a colour and return a `Drawing`, so a caller can choose one by name without knowing the kind of
 * product.
 */
import type { Look } from "../catalog/productKinds.ts";
import { drawNecklace, drawScarf, drawWatch } from "./accessories.ts";
import { drawBackpack, drawHandbag, drawTote } from "./bags.ts";
import {
  drawCreamJar,
  drawLipstick,
  drawPerfume,
  drawPowderCompact,
  drawSerumBottle,
  drawTeddy,
  drawWoodenToy,
} from "./beautyAndToys.ts";
import { drawSkirt, drawTrousers } from "./bottoms.ts";
import { drawDress } from "./dresses.ts";
import {
  drawBedding,
  drawCandle,
  drawCushion,
  drawLamp,
  drawMug,
  drawPan,
  drawPlates,
  drawTowel,
  drawVase,
} from "./homeGoods.ts";
import { drawJacket } from "./jackets.ts";
import type { Drawing } from "./rendering.ts";
import { shoes } from "./shoes.ts";
import { drawTopGarment } from "./tops.ts";

/**
 * A name without an entry gives undefined. The position of the spread matters: a key in `shoes`
 * would replace an equal key above it, and an equal key below would replace the one from `shoes`.
 */
export const drawings: Record<string, (look: Look, color: string) => Drawing> = {
  top: drawTopGarment,
  dress: drawDress,
  jacket: drawJacket,
  trousers: drawTrousers,
  skirt: drawSkirt,
  ...shoes,
  handbag: drawHandbag,
  tote: drawTote,
  backpack: drawBackpack,
  watch: drawWatch,
  necklace: drawNecklace,
  scarf: drawScarf,
  vase: drawVase,
  lamp: drawLamp,
  cushion: drawCushion,
  candle: drawCandle,
  mug: drawMug,
  plates: drawPlates,
  pan: drawPan,
  towel: drawTowel,
  bedding: drawBedding,
  lipstick: drawLipstick,
  compact: drawPowderCompact,
  serum: drawSerumBottle,
  jar: drawCreamJar,
  perfume: drawPerfume,
  teddy: drawTeddy,
  blocks: drawWoodenToy,
};
