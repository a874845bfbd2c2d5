import type { PageNode } from "../../../domain/catalog/CMSItem";
import { buildPageParts } from "./buildPageParts";
import { youTubeGetID } from "./youTubeGetID";

const row = (...children: PageNode[]): PageNode => ({ type: "row", children });
const slider = (slides: number, options = {}): PageNode => ({
  type: "slider",
  options,
  children: Array.from({ length: slides }, (_, index) => ({ type: "slide", slide: { slide_position: index } })),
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

test("The first places of a page have forms of their own", () => {
  const forms = buildPageParts([
    ...page,
    row(),
    row(recent),
    row(slider(1, { banner_list: "Landing Category Slider" })),
  ]).map((part) => (part.kind === "row" ? (part.layout ?? "plain") : part.kind));
  expect(forms).toEqual([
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

test("Reports count columns for themselves and all other pictures in one sequence", () => {
  const before = structuredClone(page);
  const positions = (node: PageNode): unknown[] =>
    [node.position_GA ?? [], (node.children ?? []).map(positions)].flat(9);
  const numbered = buildPageParts(page).map((part) =>
    positions(part.kind === "row" ? part.row : (part as { node: PageNode }).node),
  );
  expect(numbered).toEqual([[], ["1", "2", "3"], [], ["1", "2"], ["4", "4"], ["5", "6", "7", "8"], ["3", "4", "5"]]);
  expect(page).toEqual(before);

  const [sliderFirst] = buildPageParts([row(slider(2))]);
  expect(sliderFirst).toMatchObject({
    row: { children: [{ children: [{ position_GA: "1" }, { position_GA: "2" }] }] },
  });
});

test.each([
  ["https://www.youtube.com/watch?v=dQ-_9&t=4", "dQ-_9"],
  ["https://youtu.be/abc?si=1", "abc"],
  ["<https://www.youtube.com/embed/abc/>", "abc"],
  ["abc", "abc"],
  ["", ""],
])("Video %s", (address, id) => {
  expect(youTubeGetID(address)).toBe(id);
  expect(buildPageParts([row(video(address))])).toEqual(id ? [{ kind: "video", id }] : []);
});
