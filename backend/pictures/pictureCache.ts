// Drawing a picture is slow, so finished pictures are cached in memory and on disk.

import { createHash } from "node:crypto";
import { globSync, readFileSync } from "node:fs";
import { mkdir, readFile, writeFile } from "node:fs/promises";
import { join } from "node:path";

const backendFolder = join(import.meta.dirname, "..");

/** The hash is the name of the cache folder, so that all pictures are drawn again after their code has changed. */
function hashPictureSources() {
  const hash = createHash("sha1");
  const sources = "{{catalog,pictures}/*,cart/vouchers,../scripts/pictures/scenery}.ts";
  for (const name of globSync(sources, { cwd: backendFolder }).sort()) {
    hash.update(readFileSync(join(backendFolder, name)));
  }
  return hash.digest("hex").slice(0, 12);
}

const cacheFolder = join(backendFolder, "../node_modules/.cache/shop-pictures", hashPictureSources());
const maxPicturesInMemory = 1500;
const picturesInMemory = new Map<string, Promise<Buffer>>();

async function readOrDrawPicture(file: string, draw: () => Promise<Buffer>) {
  const savedPicture = await readFile(file).catch(() => undefined);
  if (savedPicture) return savedPicture;
  const picture = await draw();
  // Ignore errors, such as a full disk. The picture is then drawn again after a restart.
  await mkdir(cacheFolder, { recursive: true })
    .then(() => writeFile(file, picture))
    .catch(() => undefined);
  return picture;
}

export function getOrDrawPicture(name: string, draw: () => Promise<Buffer>): Promise<Buffer> {
  const pictureInMemory = picturesInMemory.get(name);
  if (pictureInMemory) return pictureInMemory;
  const file = join(cacheFolder, `${createHash("sha1").update(name).digest("hex")}.webp`);
  const picture = readOrDrawPicture(file, draw);
  picturesInMemory.set(name, picture);
  picture.catch(() => picturesInMemory.delete(name));
  const [oldest = ""] = picturesInMemory.keys();
  if (picturesInMemory.size > maxPicturesInMemory) picturesInMemory.delete(oldest);
  return picture;
}
