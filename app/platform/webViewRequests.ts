/**
 * A value for `originWhitelist`. By default, a web view opens links to other applications itself, without calling
 * `onShouldStartLoadWithRequest`.
 */
export const allSchemes = ["*"];

/** Android doesn't set `isTopFrame`, but calls `onShouldStartLoadWithRequest` only for the main frame. */
export const isForInnerFrame = ({ isTopFrame }: { isTopFrame?: boolean }) => isTopFrame === false;
