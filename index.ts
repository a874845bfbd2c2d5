import { registerRootComponent } from "expo";
import { AppRegistry } from "react-native";
import { App } from "./app/navigation/App";
import { crashReporter } from "./app/platform/crashReporter";
import { updates } from "./app/platform/updates";

// What libraries log helps no shopper, and phones take time to write it. Warnings and errors stay.
console.log = () => {};

const Root = updates.wrap(crashReporter.wrap(App));

// Phones start the shop by this name, hosts that Expo has made by the name that Expo gives.
AppRegistry.registerComponent("Quorbase", () => Root);
registerRootComponent(Root);
