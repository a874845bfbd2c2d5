export const getInitials = (names: readonly string[]): string =>
  names
    .map((name) => name.trim())
    .map(([first = ""]) => first)
    .join("");
