let endSession = () => {};

/** Sets the function that runs when the back end no longer accepts the member's token. */
export function onExpiredSession(handler: () => void): void {
  endSession = handler;
}

export function reportExpiredSession(): void {
  endSession();
}
