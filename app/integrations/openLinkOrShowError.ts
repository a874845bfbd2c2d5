import { REQUEST_CANCELLED } from "../data/sendRequest";
import { isOutcomeUnknown } from "../gateway/requestOutcome";
import { toAPIError } from "../gateway/toAPIError";
import { appEvents } from "../platform/appEvents";
import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";

/** If the back end doesn't respond, opens a screen with a button that opens the same link again. */
export async function openLinkOrShowError(open: () => unknown): Promise<void> {
  try {
    await open();
  } catch (failure) {
    if (failure === REQUEST_CANCELLED) return;
    console.warn("Can't open the link:", failure);
    const error = toAPIError(failure);
    if (!isOutcomeUnknown(error)) return appEvents.emit("failure", error.message);
    NavigationController.navigate(Routes.FailedLink, { openAgain: () => void openLinkOrShowError(open) });
  }
}
