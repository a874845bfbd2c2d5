import type { ViewProps } from "react-native";

/** Hides an element from screen readers. In the browser, `inert` also makes the Tab key skip the element. */
export const getInertProps = (isInert: boolean) => ({ "aria-hidden": isInert, inert: isInert }) as ViewProps;
