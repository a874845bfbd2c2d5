// Converts positions on earth to points on the screen, in the Web Mercator projection.

import type { MapCamera } from "../../../platform/NativeMap";
import type { Position } from "../../../platform/position";

export type Point = { x: number; y: number };
type Size = { width: number; height: number };

/** Width of the whole world in the units of `coastline`. */
const WORLD_WIDTH = 65_536;
/** Width of the whole world in screen points. */
const WORLD_WIDTH_AT_ZOOM_0 = 256;

/** Beyond `max` the coastlines show no more detail, and below `min` there is only more sea. */
const ZOOM_RANGE = { min: 3.5, max: 13 };
const MAP_BOUNDS = { west: 95, east: 141, south: -11, north: 6 };

const MAX_INITIAL_ZOOM = 10;
/** With a single pin, the map shows a larger area, so that a coastline may be visible. */
const ZOOM_OUT_FOR_SINGLE_PIN = 2;
const PIN_MARGIN = 24;

const clamp = (value: number, min: number, max: number) => Math.min(max, Math.max(min, value));

export function toMapPoint({ latitude, longitude }: Position): Point {
  const mercatorLatitude = Math.log(Math.tan(Math.PI / 4 + (latitude * Math.PI) / 360));
  return { x: (longitude / 360 + 0.5) * WORLD_WIDTH, y: (0.5 - mercatorLatitude / (2 * Math.PI)) * WORLD_WIDTH };
}

const convertMapPointToPosition = ({ x, y }: Point): Position => ({
  latitude: (Math.atan(Math.exp((0.5 - y / WORLD_WIDTH) * 2 * Math.PI)) * 360) / Math.PI - 90,
  longitude: (x / WORLD_WIDTH - 0.5) * 360,
});

/** Returns screen points per map unit. */
export const getMapScale = (zoom: number): number => (WORLD_WIDTH_AT_ZOOM_0 * 2 ** zoom) / WORLD_WIDTH;

/** Returns the zoom level at which a map with this width shows this many degrees of longitude. */
export const getZoomForDegrees = (degrees: number, mapWidth: number): number =>
  Math.log2((mapWidth / WORLD_WIDTH_AT_ZOOM_0) * (360 / degrees));

export function clampCamera({ center, zoom }: MapCamera): MapCamera {
  return {
    center: {
      latitude: clamp(center.latitude, MAP_BOUNDS.south, MAP_BOUNDS.north),
      longitude: clamp(center.longitude, MAP_BOUNDS.west, MAP_BOUNDS.east),
    },
    zoom: clamp(zoom, ZOOM_RANGE.min, ZOOM_RANGE.max),
  };
}

/** The result is in screen points. */
export function getOffsetFromCenter(camera: MapCamera, position: Position): Point {
  const scale = getMapScale(camera.zoom);
  const [point, middle] = [toMapPoint(position), toMapPoint(camera.center)];
  return { x: (point.x - middle.x) * scale, y: (point.y - middle.y) * scale };
}

/** Zooms out until the nearest other pin is visible, because a single pin says little on a map without streets. */
export function zoomOutToNearestPin(camera: MapCamera, pins: readonly Position[], size: Size): MapCamera {
  const zoom = Math.min(camera.zoom, MAX_INITIAL_ZOOM);
  const maxX = size.width / 2 - PIN_MARGIN;
  const maxY = size.height / 2 - PIN_MARGIN;
  /** Returns the largest zoom level at which the pin is visible. */
  const getLargestZoom = (pin: Position) => {
    const { x, y } = getOffsetFromCenter({ ...camera, zoom: 0 }, pin);
    const largestScale = Math.min(maxX / Math.abs(x), maxY / Math.abs(y));
    // Each level doubles the scale, so scale 8 is level 3.
    return Math.log2(largestScale);
  };
  // Leave out the pin at the centre. It is visible at every level: its offset is 0, so its largest zoom is infinite.
  const zoomLevels = pins.map(getLargestZoom).filter(Number.isFinite);
  if (zoomLevels.length === 0) return { ...camera, zoom: zoom - ZOOM_OUT_FOR_SINGLE_PIN };
  // For example, a pin at 1 km is visible up to level 14, and a pin at 8 km up to level 11. So the largest level
  // belongs to the nearest pin.
  const zoomForNearestPin = Math.max(...zoomLevels);
  return { ...camera, zoom: Math.min(zoom, zoomForNearestPin) };
}

/** `offset` is the dragged distance in screen points. `zoomFactor` is 2 if a pinch gesture doubles the scale. */
export function dragCamera(camera: MapCamera, offset: Point, zoomFactor = 1): MapCamera {
  const scale = getMapScale(camera.zoom);
  const middle = toMapPoint(camera.center);
  const center = convertMapPointToPosition({ x: middle.x - offset.x / scale, y: middle.y - offset.y / scale });
  return clampCamera({ center, zoom: camera.zoom + Math.log2(zoomFactor) });
}

export function interpolateCamera(from: MapCamera, to: MapCamera, progress: number): MapCamera {
  const [start, end] = [toMapPoint(from.center), toMapPoint(to.center)];
  const interpolate = (first: number, last: number) => first + (last - first) * progress;
  const center = convertMapPointToPosition({ x: interpolate(start.x, end.x), y: interpolate(start.y, end.y) });
  return { center, zoom: interpolate(from.zoom, to.zoom) };
}
