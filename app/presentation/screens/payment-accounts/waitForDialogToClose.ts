const DIALOG_CLOSING_MS = 500;

export const waitForDialogToClose = () => new Promise<void>((resolve) => setTimeout(resolve, DIALOG_CLOSING_MS));
