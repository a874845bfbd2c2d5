import type { SurePress } from "./surePress";

export const surePress: SurePress = { start() {} };
