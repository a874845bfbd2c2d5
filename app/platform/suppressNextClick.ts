/** Keeps back the click that the browser makes of a press which ends now and has already had its effect. */
export function suppressNextClick(): void {
  const ignore = (click: MouseEvent) => {
    click.stopPropagation();
    click.preventDefault();
  };
  window.addEventListener("click", ignore, true);
  setTimeout(() => window.removeEventListener("click", ignore, true));
}
