import type { Ref } from "react";
import { ScrollView, type ScrollViewInstance, type ScrollViewProps } from "react-native";

type Props = Omit<ScrollViewProps, "horizontal"> & { ref?: Ref<ScrollViewInstance> };

/**
 * A row that the shopper can scroll sideways. A tap on the status bar of an iPhone only scrolls the page to the top if no
 * other visible scroll view has `scrollsToTop`.
 */
export const HorizontalScrollView = (props: Props) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} scrollsToTop={false} {...props} />
);
