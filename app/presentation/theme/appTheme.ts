const appTheme = { common: {}, navigation: {}, font: {} } as const;

/** What the styles' theme provider gets. Styles read the colours and sizes from their tables, so it stays empty. */
export const createAppTheme = () => appTheme;
