import { errorResponse, testShop } from "../../../data/testShop";
import { getAppConfig } from "../../../gateway/AppConfig";
import * as platform from "../../../platform/share";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { shareProduct, toShareEventAction } from "./shareProduct";

test.each([
  ["net.whatsapp.WhatsApp.ShareExtension", "Share - WhatsApp"],
  ["com.facebook.Messenger.ShareExtension", "Share - Messenger"],
  ["com.apple.UIKit.activity.PostToFacebook", "Share - Facebook"],
  ["com.atebits.TWEETIE2.ShareExtension", "Share - Twitter"],
  ["com.apple.UIKit.activity.Mail", "Share - com.apple.UIKit.activity.Mail"],
])("%s is reported as %s", (activity, action) => expect(toShareEventAction(activity)).toBe(action));

const custom_attributes = [{ attribute_code: "url_key", value: "rok-batik" }];

test.each([
  ["from the catalogue", { custom_attributes }, errorResponse(404), "rok-batik.html"],
  ["from the cart", {}, { items: [{ id: 7, custom_attributes }] }, "rok-batik.html"],
  ["that the catalogue doesn't have any more", {}, { items: [] }, undefined],
])(
  "who shares a product %s gives an address that leads to it, or hears that it failed",
  async (_name, fields, answer, page) => {
    testShop({ "GET rest/V1/products": answer });
    const share = jest.spyOn(platform, "share").mockReset().mockResolvedValue({ outcome: "dismissed" });
    const alert = jest.spyOn(DropDownHolder, "showErrorAlert").mockReset();
    await shareProduct({ id: 7, name: "Rok", ...fields });
    expect(share.mock.calls.map(([, address]) => address)).toEqual(page ? [`${getAppConfig().endpoint}/${page}`] : []);
    expect(alert).toHaveBeenCalledTimes(page ? 0 : 1);
  },
);
