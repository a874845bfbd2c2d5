// Drawing a picture is slow. So finished pictures are cached in memory, and on disk for the next start.

import { createHash } from "node:crypto";
import { globSync, readFileSync } from "node:fs";
import { mkdir, readFile, writeFile } from "node:fs/promises";
import { join } from "node:path";

const backend = join(import.meta.dirname, "..");

/** Names the cache folder, so that pictures are drawn again when the drawings or the products change. */
function hashSources() {
  const digest = createHash("sha1");
  const sources = "{{catalog,pictures}/*,cart/vouchers,../scripts/pictures/scenery}.ts";
  for (const name of globSync(sources, { cwd: backend }).sort()) digest.update(readFileSync(join(backend, name)));
  return digest.digest("hex").slice(0, 12);
}

const folder = join(backend, "../node_modules/.cache/shop-pictures", hashSources());
const maxPicturesInMemory = 1500;
const picturesInMemory = new Map<string, Promise<Buffer>>();

async function readOrDraw(file: string, draw: () => Promise<Buffer>) {
  const known = await readFile(file).catch(() => undefined);
  if (known) return known;
  const picture = await draw();
  // If the disk is full, the picture must be drawn again after a restart.
  await mkdir(folder, { recursive: true })
    .then(() => writeFile(file, picture))
    .catch(() => undefined);
  return picture;
}

export function getCachedPicture(name: string, draw: () => Promise<Buffer>): Promise<Buffer> {
  const known = picturesInMemory.get(name);
  if (known) return known;
  const file = join(folder, `${createHash("sha1").update(name).digest("hex")}.webp`);
  const picture = readOrDraw(file, draw);
  picturesInMemory.set(name, picture);
  picture.catch(() => picturesInMemory.delete(name));
  const oldest = picturesInMemory.keys().next().value;
  if (picturesInMemory.size > maxPicturesInMemory && oldest !== undefined) picturesInMemory.delete(oldest);
  return picture;
}
