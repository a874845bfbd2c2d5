export const getInitials = (names: readonly string[]): string =>
  names.map((name) => Array.from(name.trim())[0] ?? "").join("");
