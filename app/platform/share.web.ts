import { clipboard } from "./clipboard";
import type { share as contract } from "./share";

export const share: typeof contract = async (message, url, title) => {
  if (!navigator.share) {
    await clipboard.write(url);
    return { outcome: "copied" };
  }
  try {
    await navigator.share({ text: message === url ? undefined : message, url, title });
    return { outcome: "shared" };
  } catch {
    return { outcome: "dismissed" };
  }
};
