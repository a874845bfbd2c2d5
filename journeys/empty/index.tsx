// The smallest application of the same framework: what the shop's start is measured against.

import { registerRootComponent } from "expo";
import { Text, View } from "react-native";

registerRootComponent(() => (
  <View>
    <Text>Kelvanti</Text>
  </View>
));
