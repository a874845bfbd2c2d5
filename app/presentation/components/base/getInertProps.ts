import type { ViewProps } from "react-native";

/** For what isn't seen: neither a screen reader nor the keyboard reaches it. Phones know the first alone. */
export const getInertProps = (isInert: boolean) => ({ "aria-hidden": isInert, inert: isInert }) as ViewProps;
