import { blush, drawBag, drawBox, drawCoin, drawGift, drawTruck, placeObject } from "../../scripts/pictures/scenery.ts";
import type { Scene } from "./scenes.ts";

export const benefitDrawings: Record<string, () => string> = {
  points: drawCoin,
  birthday: drawGift,
  shipping: drawTruck,
  shopping: drawBag,
};

/** The object must be in the middle, because the application crops the picture to a circle. */
export const createBenefitScene = (drawBenefit: () => string): Scene => ({
  width: 200,
  height: 200,
  background: drawBox(0, 0, 200, 200, blush) + placeObject(drawBenefit(), 40, 32, 120),
});
