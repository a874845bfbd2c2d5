import { ContentPage, type PageNode } from "../../../domain/catalog/CMSItem";
import { convertTypes } from "../../../gateway/transformClass";
import { buildPageParts } from "./buildPageParts";
import { youTubeGetID } from "./youTubeGetID";

const row = (...children: PageNode[]): PageNode => ({ type: "row", children });
const slider = (slides: number, options = {}): PageNode => ({
  type: "slider",
  options,
  children: Array(slides).fill({ type: "slide" }),
});
const image = (banner_id = ""): PageNode => ({ type: "image", image: { banner_id } });
const columns = (count: number): PageNode => ({
  type: "column-group",
  children: Array.from({ length: count }, () => ({ type: "column", children: [image()] })),
});
const recent: PageNode = { type: "heading", heading: { text: "Pencarian Terakhir" } };
const video = (media: string): PageNode => ({ type: "video", video: { video: { media } } });

const page = [
  { type: "root", children: [row(image())] },
  row(slider(3)),
  row(recent),
  row(columns(2)),
  row(image("PromoBanner")),
  row({ type: "text" }, slider(4)),
  row(columns(3)),
];

test("gives the first rows of a page and category banners their own layouts", () => {
  const layouts = buildPageParts([
    ...page,
    row(),
    row(recent),
    row(slider(1, { banner_list: "Landing Category Slider" })),
  ]).map((part) => (part.kind === "row" ? (part.layout ?? "plain") : part.kind));
  expect(layouts).toEqual([
    { isDynamicBlock: true },
    "banner",
    { isRecentProducts: true },
    "plain",
    { imageId: "PromoBanner" },
    "plain",
    "plain",
    "plain",
    "banner",
  ]);
});

test("recognizes the main banner and the recent products if the notice above them, or a part of them, is empty", () => {
  const banner = { type: "slider", children: [{ type: "slide" }, []] };
  const response = { type: "root", children: [[], { type: "row", children: [[], banner] }, row(recent)] };
  expect(buildPageParts(convertTypes(response, ContentPage)?.children)).toMatchObject([
    { kind: "banner", design: "main", node: { children: [{ type: "slide" }] } },
    { kind: "row", layout: { isRecentProducts: true } },
  ]);
});

test("numbers images in columns separately from all other images", () => {
  const before = structuredClone(page);
  const getPositions = (node: PageNode): unknown[] =>
    [node.position_GA ?? [], (node.children ?? []).map(getPositions)].flat(Number.POSITIVE_INFINITY);
  const numbered = buildPageParts(page).map((part) =>
    getPositions(part.kind === "row" ? part.row : (part as { node: PageNode }).node),
  );
  expect(numbered).toEqual([[], ["1", "2", "3"], [], ["1", "2"], ["4", "4"], ["5", "6", "7", "8"], ["3", "4", "5"]]);
  expect(page).toEqual(before);
});

test("numbers the banners of a slider at the top by their own positions, which start at 0", () => {
  const banner = (slide_position: number) => ({ type: "slide", slide: { slide_position } });
  const [firstPart] = buildPageParts([row({ type: "slider", children: [banner(4), banner(0)] })]);
  expect(firstPart).toMatchObject({
    row: { children: [{ children: [{ position_GA: "5" }, { position_GA: "1" }] }] },
  });
});

test.each([
  ["https://www.youtube.com/watch?v=dQ-_9&t=4", "dQ-_9"],
  ["https://youtu.be/abc?si=1", "abc"],
  ["<https://www.youtube.com/embed/abc/>", "abc"],
  ["abc", "abc"],
  ["", ""],
])("finds the video id in '%s'", (url, id) => {
  expect(youTubeGetID(url)).toBe(id);
  expect(buildPageParts([row(video(url))])).toEqual(id ? [{ kind: "video", id }] : []);
});
