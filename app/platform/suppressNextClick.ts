/** Call this in a `mouseup` handler that has already handled the tap, so that the next `click` event has no effect. */
export function suppressNextClick(): void {
  const ignore = (click: MouseEvent) => {
    click.stopPropagation();
    click.preventDefault();
  };
  window.addEventListener("click", ignore, { capture: true });
  // If no click follows immediately, the shopper's next click must work again.
  setTimeout(() => window.removeEventListener("click", ignore, { capture: true }));
}
