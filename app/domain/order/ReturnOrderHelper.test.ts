import { getAppConfig } from "../../gateway/AppConfig";
import { ReturnOrderHelper } from "./ReturnOrderHelper";

test("formats the card of a return request", () => {
  const product = {
    custom_attributes: [
      { attribute_code: "brand", value: "901" },
      { attribute_code: "size", value: "167" },
    ],
    media_gallery_entries: [{ file: "k/e/kemeja.jpg" }],
  };
  const card = new ReturnOrderHelper({ entity_id: 5, date_requested: "2024-03-05 09:07:00", items: [{ product }] });

  expect(card).toMatchObject({ dateTime: "5 Mar 2024 09:07 WIB", date: "5 Mar 2024", brand: "901", colorId: "" });
  const { endpoint, mediaSuffix } = getAppConfig();
  expect(card.getImageUrl()).toBe(`${endpoint}${mediaSuffix}/k/e/kemeja.jpg`);
  expect(new ReturnOrderHelper({ entity_id: 5, items: [{}] }).getImageUrl()).toBe("");
});

test("takes the status name from the first matching group, and only treats the last group as closed", () => {
  const groups = [["pending"], ["received", "denied"], ["received", "closed"]].map((status_filter, index) => ({
    status: `Group ${index}`,
    status_filter,
    total_count: 1,
  }));
  const read = (status: string) => [
    ReturnOrderHelper.getStatusName(status, groups),
    ReturnOrderHelper.isClosedStatus(status, groups),
  ];
  expect(["received", "denied", "missing"].map(read)).toEqual([
    ["Group 1", true],
    ["Group 1", false],
    ["", false],
  ]);
  expect(ReturnOrderHelper.isClosedStatus("closed", [])).toBe(false);
});
