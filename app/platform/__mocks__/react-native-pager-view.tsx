import { Component } from "react";
import { View, type ViewProps } from "react-native";

export default class PagerView extends Component<ViewProps> {
  setPage() {}
  setPageWithoutAnimation() {}
  override render = () => <View {...this.props} />;
}
