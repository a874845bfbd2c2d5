import { bag, blush, box, coin, gift, placeAt, truck } from "../../scripts/pictures/scenery.ts";
import type { Scene } from "./scenes.ts";

export const benefitDrawings: Record<string, () => string> = {
  points: coin,
  birthday: gift,
  shipping: truck,
  shopping: bag,
};

/** The application crops the picture to a circle, so the object is in the middle. */
export const createBenefitScene = (drawBenefit: () => string): Scene => ({
  width: 200,
  height: 200,
  background: box(0, 0, 200, 200, blush),
  overlay: placeAt(drawBenefit(), 40, 32, 120),
});
