/** Call this in a `mouseup` handler that has already reacted to the tap. The click that follows then has no effect. */
export function suppressNextClick(): void {
  const ignore = (click: MouseEvent) => {
    click.stopPropagation();
    click.preventDefault();
  };
  window.addEventListener("click", ignore, true);
  setTimeout(() => window.removeEventListener("click", ignore, true));
}
