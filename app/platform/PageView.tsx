import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";

/** A page of another site inside the application, without any way to the application or to its storage. */
export type PageViewProps = { address: string; label?: string; style?: StyleProp<ViewStyle> };

export declare const PageView: (props: PageViewProps) => ReactNode;
