/**
 * Pass this as `originWhitelist`, so that the web view calls `onShouldStartLoadWithRequest` for all links. By default,
 * the web view opens links to other applications itself.
 */
export const allSchemes = ["*"];

/** Android doesn't set `isTopFrame`, but calls `onShouldStartLoadWithRequest` only for the main frame. */
export const isForInnerFrame = ({ isTopFrame }: { isTopFrame?: boolean }) => isTopFrame === false;
