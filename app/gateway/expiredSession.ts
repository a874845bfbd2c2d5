let endSession = () => {};

export function onExpiredSession(handler: () => void): void {
  endSession = handler;
}

export function reportExpiredSession(): void {
  endSession();
}
