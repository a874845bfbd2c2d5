import { REQUEST_CANCELLED } from "../data/sendRequest";
import { toAPIError } from "../gateway/toAPIError";
import { appEvents } from "../platform/appEvents";

export async function openLinkOrShowError(open: () => unknown): Promise<void> {
  try {
    await open();
  } catch (error) {
    if (error === REQUEST_CANCELLED) return;
    console.warn("Can't open the link:", error);
    appEvents.emit("failure", toAPIError(error).message);
  }
}
