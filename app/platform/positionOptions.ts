/** How long one reading may take, and how old a known position may be to serve instead (milliseconds). */
export const positionOptions = { timeout: 30_000, maximumAge: 1_000 };
