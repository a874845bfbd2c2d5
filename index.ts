import { registerRootComponent } from "expo";
import { AppRegistry } from "react-native";
import { App } from "./app/navigation/App";
import { crashReporter } from "./app/platform/crashReporter";

// Turn off the log, because writing it takes time on phones. Warnings and errors still appear.
console.log = () => {};

const Root = crashReporter.wrap(App);

// Existing native projects start the component by this name. Those that Expo generates use `registerRootComponent`.
AppRegistry.registerComponent("Quorbase", () => Root);
registerRootComponent(Root);
