// Flat drawings need few colours: with a palette, files are a third of the size.

import { crc32, deflateSync } from "node:zlib";

export type Pixels = {
  width: number;
  height: number;
  /** Four bytes a pixel. */
  data: Buffer;
};

/**
 * A colour's four bytes as one number, red highest and opacity lowest, and how many pixels have
 * it.
 */
type Color = { value: number; count: number };

/**
 * How far to shift a colour for red, green, blue and opacity. Opacity is treated like the others,
 * so half-transparent edges get their own places.
 */
const channels = [24, 16, 8, 0];
const channel = (value: number, shift: number) => (value >>> shift) & 255;

/** At most 256 colours that stand for all of the pictures' own; the largest groups of alike ones are parted first. */
export function palette(pictures: readonly Pixels[], size = 256) {
  // Counts over all pictures together, so that one palette serves them all.
  const counts = new Map<number, number>();
  for (const { data } of pictures) {
    for (let at = 0; at < data.length; at += 4) {
      const value = data.readUInt32BE(at);
      counts.set(value, (counts.get(value) ?? 0) + 1);
    }
  }
  const groups: Color[][] = [[...counts].map(([value, count]) => ({ value, count }))];
  // Each round splits one group in two, until there are `size` groups or nothing is left to split.
  while (groups.length < size) {
    const spreads = groups.map((group) => widest(group));
    const next = spreads.reduce(
      (best, spread, index) => (spread.weight > (spreads[best]?.weight ?? 0) ? index : best),
      0,
    );
    const [group, spread] = [groups[next], spreads[next]];
    // A weight of 0 means that even the best group holds a single colour. Pictures with no more
    // than `size` colours therefore keep each of them exactly.
    if (!group || !spread?.weight) break;
    group.sort((a, b) => channel(a.value, spread.shift) - channel(b.value, spread.shift));
    // The middle of the range, not of the list: for 10, 20 and 200 it is 105, which parts 10 and
    // 20 from 200.
    const middle = (channel(group[0]?.value ?? 0, spread.shift) + channel(group.at(-1)?.value ?? 0, spread.shift)) / 2;
    // Needs the sorted order. The values differ here, so the lowest is never above the middle and
    // the highest is, and neither half is empty.
    const cut = group.findIndex(({ value }) => channel(value, spread.shift) > middle);
    groups.splice(next, 1, group.slice(0, cut), group.slice(cut));
  }
  const places = new Map<number, number>();
  const colors = groups.map((group, place) => {
    for (const { value } of group) places.set(value, place);
    // The most frequent colour stands for its group. It is a real colour of the pictures, not an
    // average, so large flat areas keep their exact shade.
    return group.reduce((best, color) => (color.count > best.count ? color : best)).value;
  });
  // `indexes` knows only the colours counted above, so use it for the same pictures. An unknown
  // colour would get place 0.
  return { colors, indexes: ({ data, width, height }: Pixels) => indexed(data, width * height, places) };
}

function indexed(data: Buffer, length: number, places: Map<number, number>) {
  return Uint8Array.from({ length }, (_none, pixel) => places.get(data.readUInt32BE(pixel * 4)) ?? 0);
}

/** The channel in which a group's colours differ most, and how much that shows. */
function widest(group: readonly Color[]) {
  const total = group.reduce((sum, { count }) => sum + count, 0);
  const spreads = channels.map((shift) => {
    const values = group.map(({ value }) => channel(value, shift));
    const spread = values.reduce((a, b) => Math.max(a, b), 0) - values.reduce((a, b) => Math.min(a, b), 255);
    // Squaring favours strong differences over mere size: a spread of 40 in 25 pixels weighs 1600
    // × 5 = 8000, a spread of 10 in 400 pixels only 100 × 20 = 2000.
    return { shift, weight: spread ** 2 * Math.sqrt(total) };
  });
  return spreads.reduce((best, spread) => (spread.weight > best.weight ? spread : best));
}

function chunk(name: string, data: Uint8Array) {
  const body = Buffer.concat([Buffer.from(name, "latin1"), data]);
  const [length, sum] = [Buffer.alloc(4), Buffer.alloc(4)];
  // A PNG chunk's length counts only the data, whereas its checksum also covers the name.
  length.writeUInt32BE(data.length);
  sum.writeUInt32BE(crc32(body));
  return Buffer.concat([length, body, sum]);
}

/** Red, green and blue as they are; in the pixels they are multiplied by the opacity. */
function opaque(color: number) {
  // Full transparency would divide by zero, so it counts as 255 here. A red of 64 at an opacity of
  // 128 becomes 128 again.
  const opacity = channel(color, 0) || 255;
  return [24, 16, 8].map((shift) => Math.min(255, Math.round((channel(color, shift) * 255) / opacity)));
}

export function png(picture: Pixels) {
  const { width, height } = picture;
  const { colors, indexes } = palette([picture]);
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header.set([8, 3, 0, 0, 0], 8);
  const pixels = indexes(picture);
  // Each row starts with one extra byte that stays 0, which is PNG's sign for an unfiltered row.
  // With a width of 3, the pixels of the second row begin at byte 5.
  const rows = Buffer.alloc((width + 1) * height);
  for (let row = 0; row < height; row++)
    rows.set(pixels.subarray(row * width, (row + 1) * width), row * (width + 1) + 1);
  // The order matters: PNG requires the palette and its opacities before the pixels.
  return Buffer.concat([
    Buffer.from("\x89PNG\r\n\x1a\n", "latin1"),
    chunk("IHDR", header),
    chunk("PLTE", Buffer.from(colors.flatMap(opaque))),
    chunk("tRNS", Buffer.from(colors.map((color) => channel(color, 0)))),
    chunk("IDAT", deflateSync(rows, { level: 9 })),
    chunk("IEND", new Uint8Array()),
  ]);
}
