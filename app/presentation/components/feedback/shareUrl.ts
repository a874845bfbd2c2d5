import { type ShareResult, share } from "../../../platform/share";
import { getString } from "../../../theme/getString";
import { Toast } from "./Toast";

/** Opens the share dialog. Browsers without such a dialog copy the URL instead, and a toast says so. */
export async function shareUrl(message: string, url: string, title?: string): Promise<ShareResult> {
  const result = await share(message, url, title);
  if (result.outcome === "copied") Toast.showSuccessMessage(getString("copyClipboard"));
  return result;
}
