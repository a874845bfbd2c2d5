import { linkYouTubeVideos } from "./linkYouTubeVideos";

test.each([
  [
    "page builder",
    `<iframe frameborder="0" allowfullscreen="" src="https://www.youtube.com/embed/aB-3_x" data-element="video">`,
  ],
  ["video with options", `<iframe width="560" src="//www.youtube-nocookie.com/embed/aB-3_x?start=9&amp;rel=0">`],
  ["video that loads later", `<iframe\nsrc='about:blank' data-src='https://youtube.com/embed/aB-3_x'>`],
])("replaces the player by a link: %s", (_name, frame) => {
  const html = linkYouTubeVideos(`<p>Satu</p>${frame}</iframe><p>Dua</p>`);
  expect(html).toMatch(/^<p>Satu<\/p><a [^>]*href="https:\/\/www.youtube.com\/watch\?v=aB-3_x">/);
  expect(html).toContain("</a><p>Dua</p>");
  expect(html).not.toContain("iframe");
});

test.each(["https://www.youtube.com/embed/videoseries?list=PL1", "https://maps.example/embed/7"])(
  "keeps other frames: %s",
  (url) => {
    const html = `<iframe src="${url}"></iframe>`;
    expect(linkYouTubeVideos(html)).toBe(html);
  },
);
