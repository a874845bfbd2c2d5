const DIALOG_CLOSING_MS = 500;

/** Without this delay, a fast response could close the screen while its dialog is still visible. */
export const waitForDialogToClose = () => new Promise<void>((resolve) => setTimeout(resolve, DIALOG_CLOSING_MS));
