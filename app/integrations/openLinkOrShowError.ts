import { REQUEST_CANCELLED } from "../data/sendRequest";
import { retryUntilAvailable } from "../data/unknownOutcome";
import { isOutcomeUnknown } from "../gateway/requestOutcome";
import { toAPIError } from "../gateway/toAPIError";
import { appEvents } from "../platform/appEvents";
import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";

/** For links inside the application, which the shopper can tap again. */
export const openLinkOrShowError = (open: () => unknown): Promise<void> => tryToOpen(open, () => false);

/**
 * For notifications and links from outside the application, which the shopper may not be able to tap again. If the back
 * end doesn't respond, repeats the requests for some seconds, and then opens a screen with a button that opens the same
 * link again. If the shopper has opened another screen meanwhile, only shows the error.
 */
export function openLinkOrOfferRetry(open: () => unknown): Promise<void> {
  const openedFrom = NavigationController.getVisibleScreenKey();
  return tryToOpen(open, () => NavigationController.getVisibleScreenKey() === openedFrom);
}

async function tryToOpen(open: () => unknown, canRetry: () => boolean): Promise<void> {
  try {
    await retryUntilAvailable(async () => open(), canRetry);
  } catch (failure) {
    if (failure === REQUEST_CANCELLED) return;
    console.warn("Can't open the link:", failure);
    const error = toAPIError(failure);
    if (!isOutcomeUnknown(error) || !canRetry()) return appEvents.emit("failure", error.message);
    NavigationController.navigate(Routes.FailedLink, { openAgain: () => void openLinkOrOfferRetry(open) });
  }
}
