const DIALOG_CLOSING_MS = 500;

/** The dialog that has asked is gone before its answer is carried out. */
export const waitForDialogToClose = () => new Promise<void>((resolve) => setTimeout(resolve, DIALOG_CLOSING_MS));
