let expiredSessionHandler = () => {};

export function setExpiredSessionHandler(handler: () => void): void {
  expiredSessionHandler = handler;
}

export function callExpiredSessionHandler(): void {
  expiredSessionHandler();
}
