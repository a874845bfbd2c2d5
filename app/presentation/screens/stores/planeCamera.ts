// Places on earth as points on the screen, in the projection that web maps use.

import type { MapCamera } from "../../../platform/NativeMap";
import type { Position } from "../../../platform/position";

export type Point = { x: number; y: number };
type Size = { width: number; height: number };

/** Width of the whole world in the units in which coastlines are drawn. */
const WORLD = 65_536;

/** Farther in the coastlines would have nothing more to tell, farther out there is nothing but sea. */
const ZOOM = { min: 3.5, max: 13 };
const SHOWN = { west: 95, east: 141, south: -11, north: 6 };

const CLOSEST_VIEW = 10;
/** For a place without any other: a coast may be in sight then. */
const LONELY = 4;
/** Room for the mark of a place. */
const EDGE = 24;

const within = (value: number, least: number, most: number) => Math.min(most, Math.max(least, value));

export function pointOf({ latitude, longitude }: Position): Point {
  const north = Math.log(Math.tan(Math.PI / 4 + (latitude * Math.PI) / 360));
  return { x: (longitude / 360 + 0.5) * WORLD, y: (0.5 - north / (2 * Math.PI)) * WORLD };
}

const placeOf = ({ x, y }: Point): Position => ({
  latitude: (Math.atan(Math.exp((0.5 - y / WORLD) * 2 * Math.PI)) * 360) / Math.PI - 90,
  longitude: (x / WORLD - 0.5) * 360,
});

/** Points of the screen for each unit. */
export const scaleOf = (zoom: number): number => (256 * 2 ** zoom) / WORLD;

/** The nearest view that the plane has. */
export function clamped({ center, zoom }: MapCamera): MapCamera {
  return {
    center: {
      latitude: within(center.latitude, SHOWN.south, SHOWN.north),
      longitude: within(center.longitude, SHOWN.west, SHOWN.east),
    },
    zoom: within(zoom, ZOOM.min, ZOOM.max),
  };
}

/** Where a place stands, counted from the middle of the plane. */
export function fromMiddle(camera: MapCamera, place: Position): Point {
  const scale = scaleOf(camera.zoom);
  const [point, middle] = [pointOf(place), pointOf(camera.center)];
  return { x: (point.x - middle.x) * scale, y: (point.y - middle.y) * scale };
}

/** Without streets a place alone says little: the view goes so far back that the nearest other one shows too. */
export function withNeighbour(camera: MapCamera, places: readonly Position[], size: Size): MapCamera {
  const zoom = Math.min(camera.zoom, CLOSEST_VIEW);
  const points = places.map((place) => fromMiddle({ ...camera, zoom }, place));
  const reaches = points
    .map(({ x, y }) => Math.max(Math.abs(x) / (size.width / 2 - EDGE), Math.abs(y) / (size.height / 2 - EDGE)))
    .filter((reach) => reach > 0);
  const nearest = reaches.length > 0 ? Math.min(...reaches) : LONELY;
  return { ...camera, zoom: nearest > 1 ? zoom - Math.log2(nearest) : zoom };
}

/** The view after fingers have dragged the plane and spread by a factor. */
export function dragged(camera: MapCamera, by: Point, spread = 1): MapCamera {
  const scale = scaleOf(camera.zoom);
  const middle = pointOf(camera.center);
  const center = placeOf({ x: middle.x - by.x / scale, y: middle.y - by.y / scale });
  return clamped({ center, zoom: camera.zoom + Math.log2(spread) });
}

/** A view on the way from one to another; `part` runs from 0 to 1. */
export function between(from: MapCamera, to: MapCamera, part: number): MapCamera {
  const [start, end] = [pointOf(from.center), pointOf(to.center)];
  const at = (first: number, last: number) => first + (last - first) * part;
  return { center: placeOf({ x: at(start.x, end.x), y: at(start.y, end.y) }), zoom: at(from.zoom, to.zoom) };
}
