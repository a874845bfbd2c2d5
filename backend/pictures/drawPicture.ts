import { renderAsync } from "@resvg/resvg-js";

const drawn = new Map<string, Promise<Buffer>>();

export async function drawPicture(path: string, width = 480): Promise<Buffer | undefined> {
  const key = `${path.split("/").pop()}@${width}`;
  const known = drawn.get(key);
  if (known) return known;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 500"><rect width="400" height="500" fill="#f0ece6"/><circle cx="200" cy="250" r="120" fill="#c9a98f"/></svg>`;
  const picture = renderAsync(svg, { fitTo: { mode: "width", value: width } }).then((image) => image.asPng());
  drawn.set(key, picture);
  return picture;
}
