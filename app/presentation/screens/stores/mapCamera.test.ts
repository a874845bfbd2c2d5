import { dragCamera, getOffsetFromCenter, zoomOutToNearestPlace } from "./mapCamera";

const jakarta = { latitude: -6.2, longitude: 106.8 };
const bandung = { latitude: -6.9, longitude: 107.6 };
const size = { width: 390, height: 320 };

test("zooms out until the nearest other place is visible", () => {
  const camera = zoomOutToNearestPlace(
    { center: jakarta, zoom: 18 },
    [jakarta, bandung, { latitude: 3.6, longitude: 98.7 }],
    size,
  );
  const { x, y } = getOffsetFromCenter(camera, bandung);
  expect([Math.abs(x) < 195, Math.abs(y) < 160, Math.max(Math.abs(x), y) > 100]).toEqual([true, true, true]);
  expect(zoomOutToNearestPlace({ center: jakarta, zoom: 18 }, [jakarta], size).zoom).toBe(8);
});

test("moves the map with the finger, but keeps Indonesia visible", () => {
  const camera = { center: bandung, zoom: 9 };
  const { x, y } = getOffsetFromCenter(camera, jakarta);
  const moved = getOffsetFromCenter(dragCamera(camera, { x: 30, y: -20 }), jakarta);
  expect([moved.x, moved.y]).toEqual([expect.closeTo(x + 30, 3), expect.closeTo(y - 20, 3)]);
  expect(dragCamera(camera, { x: 1e6, y: 0 }, 100)).toMatchObject({ center: { longitude: 95 }, zoom: 13 });
});
