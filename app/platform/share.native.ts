import { Platform, Share } from "react-native";
import type { share as contract } from "./share";

export const share: typeof contract = async (message, url, title) => {
  // Android's sheet knows no separate address.
  const text = message.includes(url) ? message : `${message}  ${url}`;
  const content = Platform.OS === "ios" ? { message: text, url, title } : { message: text, title };
  const result = await Share.share(content);
  if (result.action === Share.dismissedAction) return { outcome: "dismissed" };
  return { outcome: "shared", target: result.activityType ?? undefined };
};
