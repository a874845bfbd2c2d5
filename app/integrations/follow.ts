import { REPLACED } from "../data/ask";
import { toAPIError } from "../gateway/toAPIError";
import { appEvents } from "../platform/appEvents";

/** Opens what a link leads to. One that can't be followed leaves the shopper in place, and says so. */
export async function follow(open: () => unknown): Promise<void> {
  try {
    await open();
  } catch (error) {
    if (error === REPLACED) return;
    console.log("A link opened nothing", error);
    appEvents.emit("failure", toAPIError(error).message);
  }
}
