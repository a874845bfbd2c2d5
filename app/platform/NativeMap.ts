import type { ComponentType, ReactNode } from "react";
import type { Position } from "./position";

export type MapPin = {
  key: string;
  position: Position;
  label: string;
  marker: ReactNode;
  callout?: ReactNode;
  /** Draws the pin above all others. `OfflineMap` also opens its callout at once. */
  isChosen?: boolean;
};

/** At zoom 0 the whole world is 256 points wide. Each step doubles the width. */
export type MapCamera = { center: Position; zoom: number };

export type MapProps = {
  pins: readonly MapPin[];
  /** A new object moves the map back to this position, even if its values are the same. */
  camera: MapCamera;
  height: number;
};

/** `undefined` in browsers, and in builds without an API key, which would crash when the map opens. */
export declare const NativeMap: ComponentType<MapProps> | undefined;
