import { searchBannersRecord } from "../../../domain/catalog/contentRecords";
import { convertTypes } from "../../../gateway/transformClass";
import { type BannerPlace, findSearchBanner } from "./findSearchBanner";

const always = { startDate: "2025/01/01", endDate: "", showOnQuickSearch: true, showOnLandingPage: true };

/** Finds a banner on 31 January in Jakarta, which is still 30 January in UTC. */
function findBanner(fields: object, place: BannerPlace = "showOnLandingPage") {
  jest.setSystemTime(new Date("2025-01-30T17:00:00Z"));
  const response = { klevu_banner: [{ showForTerms: ["Batik"], bannerImg: "a.png", ...fields }] };
  return findSearchBanner(convertTypes(response, searchBannersRecord)?.klevu_banner, "batik", place);
}

test.each([
  ["without dates and places", {}, true],
  ["without an end", always, true],
  ["on its last day", { ...always, endDate: "2025/01/31" }, true],
  ["after its last day", { ...always, endDate: "2025/01/30" }, false],
  ["on its first day", { ...always, startDate: "2025/1/31" }, true],
  ["before its first day", { ...always, startDate: "2025/02/01" }, false],
  ["of another place", { ...always, showOnLandingPage: false }, false],
])("a banner %s: %s", (_name, fields, isShown) => {
  expect(findBanner(fields) !== undefined).toBe(isShown);
});

test("banners for typed keywords have their own place", () => {
  expect(findBanner({ ...always, showOnLandingPage: false }, "showOnQuickSearch")).toBeDefined();
  expect(findBanner({ ...always, showOnQuickSearch: false }, "showOnQuickSearch")).toBeUndefined();
});
