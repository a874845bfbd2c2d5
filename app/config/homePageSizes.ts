// Sizes of what the home page shows first, in pixels. `public/index.html` reads them as CSS variables, because it shows the
// same page before the application has loaded.

export const HEADER_HEIGHT = 48;
/** Includes the space to the left of the icon. */
export const HEADER_ICON_WIDTH = 36;
export const SEARCH_BUTTON_HEIGHT = 32;

export const CATEGORY_STRIP_HEIGHT = 78;
export const CATEGORY_PILL_HEIGHT = 40;

/**
 * Height of the notice above the first banner. This space is reserved, so that the banner doesn't move when the notice
 * loads.
 */
export const NOTICE_HEIGHT = 57;

export const TAB_BAR_HEIGHT = 65;
