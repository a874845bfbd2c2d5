import type { ViewStyle } from "react-native";

/** For what says nothing in other colours, such as those of the system's contrast theme: `public/index.html`. */
export const IGNORE_CONTRAST_THEME = { "--true-colours": 1 } as ViewStyle;
