import { bag, blush, box, coin, gift, placeAt, truck } from "../../scripts/pictures/scenery.ts";
import type { Scene } from "./scenes.ts";

/** What the benefits of the member's card are about. */
export const benefitDrawings: Record<string, () => string> = {
  points: coin,
  birthday: gift,
  shipping: truck,
  shopping: bag,
};

/** The application cuts a circle out of it. */
export const createBenefitScene = (thing: () => string): Scene => ({
  width: 200,
  height: 200,
  background: box(0, 0, 200, 200, blush),
  overlay: placeAt(thing(), 40, 32, 120),
});
