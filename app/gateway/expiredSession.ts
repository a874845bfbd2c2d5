let endSession = () => {};

/** Sets what happens when the back end no longer accepts the signed-in customer's token. */
export function onExpiredSession(handler: () => void): void {
  endSession = handler;
}

export function reportExpiredSession(): void {
  endSession();
}
