const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);
// Runs each module only when it is first used, so that the first screen appears sooner.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Leave out React Navigation's module `InteractionManager` in browsers. The shop doesn't need it, and it would load all
// of React Native.
config.resolver.resolveRequest = (context, name, platform) =>
  platform === "web" && name === "../InteractionManager"
    ? { type: "empty" }
    : context.resolveRequest(context, name, platform);

module.exports = config;
