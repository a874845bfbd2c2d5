/**
 * Builds initials from trimmed names; a blank name adds nothing.
 */
const initialOf = (name: string) => name.trim().charAt(0);

export const initialsOf = (firstname: string, lastname: string) => initialOf(firstname) + initialOf(lastname);
