import { Platform, Share } from "react-native";
import type { share as contract } from "./share";

export const share: typeof contract = async (message, url, title) => {
  // Android ignores the field `url`, so the message must contain the URL.
  const text = message.includes(url) ? message : `${message}  ${url}`;
  const content = Platform.OS === "ios" ? { message: text, url, title } : { message: text, title };
  const result = await Share.share(content);
  if (result.action === Share.dismissedAction) return { outcome: "dismissed" };
  return { outcome: "shared", target: result.activityType ?? undefined };
};
