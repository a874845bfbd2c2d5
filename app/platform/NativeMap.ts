import type { ComponentType, ReactNode } from "react";
import type { Position } from "./position";

export type MapPin = {
  key: string;
  position: Position;
  /** What a screen reader calls it. */
  label: string;
  marker: ReactNode;
  /** Opens above the mark when that is tapped. */
  callout?: ReactNode;
  /** Lies above all others, and on a map without streets shows its bubble from the beginning. */
  isChosen?: boolean;
};

/** `zoom` is 0 where the whole world is 256 points wide, and doubles that width with each step. */
export type MapCamera = { center: Position; zoom: number };

export type MapProps = {
  pins: readonly MapPin[];
  /** Another record moves the map, also after the shopper has moved it. */
  camera: MapCamera;
  height: number;
};

/** The map service's own map. Browsers have none, and on a phone it would end an application that was built without a key. */
export declare const NativeMap: ComponentType<MapProps> | undefined;
