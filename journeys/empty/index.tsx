// An empty application of the same framework, with which `bench.ts` compares the shop.

import { registerRootComponent } from "expo";
import { Text, View } from "react-native";

registerRootComponent(() => (
  <View>
    <Text>Kelvanti</Text>
  </View>
));
