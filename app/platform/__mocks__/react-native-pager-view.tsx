import { Component } from "react";
import { View, type ViewProps } from "react-native";

/** Shows all pages; what would turn them does nothing. */
export default class PagerView extends Component<ViewProps> {
  setPage() {}
  setPageWithoutAnimation() {}
  override render = () => <View {...this.props} />;
}
