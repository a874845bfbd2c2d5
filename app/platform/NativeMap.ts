import type { ComponentType, ReactNode } from "react";
import type { Position } from "./position";

export type MapPin = {
  key: string;
  position: Position;
  label: string;
  marker: ReactNode;
  callout?: ReactNode;
  isChosen?: boolean;
};

/** At zoom 0 the whole world is 256 points wide. Each step doubles the width. */
export type MapCamera = { center: Position; zoom: number };

export type MapProps = {
  pins: readonly MapPin[];
  /** Pass a new object to move the map back to this position, even if the values are the same. */
  camera: MapCamera;
  height: number;
};

/**
 * `undefined` in browsers. Also `undefined` in phone builds without an API key, because the map would crash without the
 * key.
 */
export declare const NativeMap: ComponentType<MapProps> | undefined;
