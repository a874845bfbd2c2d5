import { shareTarget } from "./shareProduct";

test.each([
  ["net.whatsapp.WhatsApp.ShareExtension", "Share - WhatsApp"],
  ["com.facebook.Messenger.ShareExtension", "Share - Messenger"],
  ["com.apple.UIKit.activity.PostToFacebook", "Share - Facebook"],
  ["com.atebits.TWEETIE2.ShareExtension", "Share - Twitter"],
  ["com.apple.UIKit.activity.Mail", "Share - com.apple.UIKit.activity.Mail"],
])("%s is reported as %s", (activity, action) => expect(shareTarget(activity)).toBe(action));
