import { registerRootComponent } from "expo";
import { AppRegistry } from "react-native";
import { App } from "./app/navigation/App";
import { crashReporter } from "./app/platform/crashReporter";
import { updates } from "./app/platform/updates";

// Writing the log takes time on phones. Warnings and errors stay.
console.log = () => {};

const Root = updates.wrap(crashReporter.wrap(App));

// The name by which native projects start the component, unless Expo has generated them.
AppRegistry.registerComponent("Quorbase", () => Root);
registerRootComponent(Root);
