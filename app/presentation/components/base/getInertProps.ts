import type { ViewProps } from "react-native";

/** Hides an element from screen readers. In the browser, `inert` also keeps the keyboard away from it. */
export const getInertProps = (isInert: boolean) => ({ "aria-hidden": isInert, inert: isInert }) as ViewProps;
