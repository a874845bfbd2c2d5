export const MAX_STARS = 5;

export const STAR_POSITIONS = Array.from({ length: MAX_STARS }, (_star, index) => index + 1);

export const percentToStars = (percent?: string): number => Math.ceil((Number(percent) * MAX_STARS) / 100) || 0;
