import { Component } from "react";
import { View, type ViewProps } from "react-native";

/** Renders all pages at once, so there is nothing to scroll to. */
export default class PagerView extends Component<ViewProps> {
  setPage() {}
  setPageWithoutAnimation() {}
  override render = () => <View {...this.props} />;
}
