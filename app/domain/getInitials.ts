/** Skips the ".", which is saved if a member has no last name. */
export const getInitials = (names: readonly string[]): string =>
  names.map((name) => (name === "." ? "" : (Array.from(name.trim())[0] ?? ""))).join("");
