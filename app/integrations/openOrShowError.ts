import { REQUEST_REPLACED } from "../data/sendRequest";
import { toAPIError } from "../gateway/toAPIError";
import { appEvents } from "../platform/appEvents";

/** Opens what a link leads to. One that can't be followed leaves the shopper in place, and says so. */
export async function openOrShowError(open: () => unknown): Promise<void> {
  try {
    await open();
  } catch (error) {
    if (error === REQUEST_REPLACED) return;
    console.log("A link opened nothing", error);
    appEvents.emit("failure", toAPIError(error).message);
  }
}
