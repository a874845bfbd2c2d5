import { clipboard } from "./clipboard";
import type { share as contract } from "./share";

export const share: typeof contract = async (message, address, title) => {
  if (!navigator.share) {
    await clipboard.write(address);
    return { outcome: "copied" };
  }
  try {
    await navigator.share({ text: message === address ? undefined : message, url: address, title });
    return { outcome: "shared" };
  } catch {
    return { outcome: "dismissed" };
  }
};
