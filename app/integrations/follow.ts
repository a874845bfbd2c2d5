import { REPLACED } from "../data/ask";
import type { APIError } from "../gateway/ResourceDescriptor";
import { appEvents } from "../platform/appEvents";

/** Opens what a link leads to. One that can't be followed leaves the shopper in place, and says so. */
export async function follow(open: () => unknown): Promise<void> {
  try {
    await open();
  } catch (error) {
    if (error === REPLACED) return;
    console.log("A link opened nothing", error);
    // The alert has words of its own for a failure without an answer.
    appEvents.emit("failure", error instanceof Error ? "" : (error as APIError).message);
  }
}
