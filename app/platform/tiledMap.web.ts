import type { TiledMap as Contract } from "./tiledMap";

export const TiledMap: typeof Contract = undefined;
