import type { TapCorrection } from "./tapCorrection";

export const tapCorrection: TapCorrection = { enable() {} };
