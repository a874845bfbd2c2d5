import { createErrorResponse, testShop } from "../../../data/testShop";
import { getAppConfig } from "../../../gateway/AppConfig";
import * as platform from "../../../platform/share";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { shareProduct, toShareAnalyticsAction } from "./shareProduct";

test.each([
  ["net.whatsapp.WhatsApp.ShareExtension", "Share - WhatsApp"],
  ["com.facebook.Messenger.ShareExtension", "Share - Messenger"],
  ["com.apple.UIKit.activity.PostToFacebook", "Share - Facebook"],
  ["com.atebits.TWEETIE2.ShareExtension", "Share - Twitter"],
  ["com.apple.UIKit.activity.Mail", "Share - com.apple.UIKit.activity.Mail"],
])("reports %s as %s", (activity, action) => expect(toShareAnalyticsAction(activity)).toBe(action));

const custom_attributes = [{ attribute_code: "url_key", value: "rok-batik" }];

test.each([
  ["shares the URL of a product from the catalogue", { custom_attributes }, createErrorResponse(404), "rok-batik.html"],
  ["loads the URL of a product from the cart", {}, { items: [{ id: 7, custom_attributes }] }, "rok-batik.html"],
  ["shows an error for a product that is no longer sold", {}, { items: [] }, undefined],
])("%s", async (_name, fields, response, page) => {
  testShop({ "GET rest/V1/products": response });
  const share = jest.spyOn(platform, "share").mockReset().mockResolvedValue({ outcome: "dismissed" });
  const showError = jest.spyOn(DropDownHolder, "showErrorAlert").mockReset();
  await shareProduct({ id: 7, name: "Rok", ...fields });
  expect(share.mock.calls.map(([, url]) => url)).toEqual(page ? [`${getAppConfig().endpoint}/${page}`] : []);
  expect(showError).toHaveBeenCalledTimes(page ? 0 : 1);
});
