/*
 * Checks the camera arithmetic with the positions of three cities: fitting a neighbour, stepping
 * back from a lone pin, dragging and clamping.
 */
import { dragCamera, getOffsetFromCenter, zoomOutToNearestPin } from "./mapCamera";

const jakarta = { latitude: -6.2, longitude: 106.8 };
const bandung = { latitude: -6.9, longitude: 107.6 };
const medan = { latitude: 3.6, longitude: 98.7 };
const size = { width: 390, height: 320 };

test("zooms out just far enough to show the nearest other pin", () => {
  const camera = zoomOutToNearestPin({ center: jakarta, zoom: 18 }, [jakarta, bandung, medan], size);
  const { x, y } = getOffsetFromCenter(camera, bandung);
  expect(Math.abs(x)).toBeLessThan(size.width / 2);
  expect(Math.abs(y)).toBeLessThan(size.height / 2);
  // Guards against zooming out too far. At the level that Medan needs, Bandung would be only about
  // 11 points from the centre.
  expect(Math.hypot(x, y)).toBeGreaterThan(100);
});

test("zooms out from a single pin, so that a coastline may be visible", () => {
  // Level 18 is first capped at 10, and then 2 is subtracted.
  expect(zoomOutToNearestPin({ center: jakarta, zoom: 18 }, [jakarta], size).zoom).toBe(8);
});

test("moves the map with the finger", () => {
  const camera = { center: bandung, zoom: 9 };
  const { x, y } = getOffsetFromCenter(camera, jakarta);
  const moved = getOffsetFromCenter(dragCamera(camera, { x: 30, y: -20 }), jakarta);
  expect([moved.x, moved.y]).toEqual([expect.closeTo(x + 30, 3), expect.closeTo(y - 20, 3)]);
});

test("stops at the edge of Indonesia and at the largest zoom level", () => {
  const camera = { center: bandung, zoom: 9 };
  // The factor 100 adds about 6.6 levels to 9, which exceeds the maximum of 13.
  expect(dragCamera(camera, { x: 1e6, y: 0 }, 100)).toMatchObject({ center: { longitude: 95 }, zoom: 13 });
});
