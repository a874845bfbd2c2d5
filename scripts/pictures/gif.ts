/*
 * Encodes pictures of one size as an animated GIF in memory. All frames share one palette, so that
 * their indexes can be compared: a pixel with the same index as in the frame before is written as
 * transparent and the earlier one stays visible. Each frame's indexes are then compressed and
 * split into the length-prefixed blocks that the format requires.
 */
import { type Pixels, palette } from "./palette.ts";

/**
 * The palette is limited to 255 colours, with the places 0 to 254, so this last place never stands
 * for a colour.
 */
const transparent = 255;

/** An animated picture. Of each frame only the pixels that changed are written. `seconds` is a frame's time. */
export function gif(frames: readonly Pixels[], seconds: readonly number[], forever: boolean) {
  const [first] = frames;
  if (!first) throw new Error("An animated picture has frames.");
  const { colors, indexes } = palette(frames, transparent);
  // The first frame's size is used for the whole picture and again for each frame, so all frames
  // must have that size.
  const size = Buffer.alloc(4);
  size.writeUInt16LE(first.width, 0);
  size.writeUInt16LE(first.height, 2);
  // Room for 256 colours of three bytes. Places without a colour stay black, because the format
  // expects the full table.
  const table = Buffer.alloc(768);
  colors.forEach((color, place) => {
    // The shift drops the opacity, the lowest byte, and leaves red, green and blue.
    table.writeUIntBE(color >>> 8, place * 3, 3);
  });
  const parts = [Buffer.from("GIF89a"), size, Buffer.from([0xf7, 0, 0]), table];
  if (forever) parts.push(Buffer.from("\x21\xff\x0bNETSCAPE2.0\x03\x01\0\0\0", "latin1"));
  let before: Uint8Array | undefined;
  frames.forEach((frame, number) => {
    const now = indexes(frame);
    // `map` makes a new array, so `now` stays complete. The next frame must be compared with the
    // complete picture, not with `changed`.
    const changed = before ? now.map((place, at) => (place === before?.[at] ? transparent : place)) : now;
    // GIF counts in hundredths of a second, low byte first: 3 seconds are 300, written as 44 and
    // 1. A frame without a time gets a tenth of a second.
    const time = Math.round((seconds[number] ?? 0.1) * 100);
    parts.push(Buffer.from([0x21, 0xf9, 4, 5, time & 255, time >> 8, transparent, 0, 0x2c, 0, 0, 0, 0]), size);
    parts.push(Buffer.from([0, 8]), blocks(compressed(changed)));
    before = now;
  });
  return Buffer.concat([...parts, Buffer.from([0x3b])]);
}

/** GIF's own compression: codes for runs seen before, of nine to twelve bits. */
function compressed(pixels: Uint8Array) {
  // Codes below 256 are the pixels themselves, so new runs are numbered from 258, after these two.
  const [clear, end] = [256, 257];
  const bytes: number[] = [];
  // `held` collects bits from the lowest up, and `bits` says how many wait there. Fewer than 8
  // remain after a write, so with a code of at most 12 bits they fit easily.
  let [bits, held] = [0, 0];
  let width = 9;
  let runs = new Map<number, number>();
  const write = (code: number) => {
    held |= code << bits;
    for (bits += width; bits >= 8; bits -= 8) {
      bytes.push(held & 255);
      held >>>= 8;
    }
  };
  write(clear);
  let run = pixels[0] ?? 0;
  for (const pixel of pixels.subarray(1)) {
    // The key joins the code of the run so far with the next pixel. For the pixels 5 5 5, the
    // first pair is new: 5 is written and the pair becomes 258. The last pixel then stays
    // unwritten until the end, so the codes are 256, 5, 257 at the least, with a further 5 before
    // the end code.
    const longer = runs.get((run << 8) | pixel);
    if (longer !== undefined) {
      run = longer;
      continue;
    }
    write(run);
    const code = runs.size + end + 1;
    if (code < 4096) {
      runs.set((run << 8) | pixel, code);
      // A decoder widens its codes at the same moment, so this must come after the run's code is
      // written. Once code 512 is given out, codes have ten bits.
      if (code === 1 << width) width++;
    } else {
      // Twelve bits hold no code above 4095. The clear code is still written in the old width, and
      // only then do both the runs and the width start again.
      write(clear);
      runs = new Map();
      width = 9;
    }
    run = pixel;
  }
  write(run);
  write(end);
  // The last bits rarely fill a byte; the rest of it stays zero.
  if (bits > 0) bytes.push(held & 255);
  return Uint8Array.from(bytes);
}

function blocks(data: Uint8Array) {
  const parts: Uint8Array[] = [];
  // A block's length is one byte, so 600 bytes become blocks of 255, 255 and 90. The empty block
  // at the end tells a decoder that the data is over.
  for (let at = 0; at < data.length; at += 255) {
    const part = data.subarray(at, at + 255);
    parts.push(Uint8Array.of(part.length), part);
  }
  return Buffer.concat([...parts, Uint8Array.of(0)]);
}
