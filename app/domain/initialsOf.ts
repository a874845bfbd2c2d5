export const initialsOf = (names: readonly string[]): string =>
  names
    .map((name) => name.trim())
    .map(([first = ""]) => first)
    .join("");
