export const positionOptions = { timeout: 30_000, maximumAge: 1_000 };
