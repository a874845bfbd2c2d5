import type { NativeMap as Contract } from "./NativeMap";

export const NativeMap: typeof Contract = undefined;
