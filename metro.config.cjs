const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);
// A module runs when it is first used, so that the first screen waits for nothing that it does not show.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// This file takes all of React Native to look for a part that the shop does without: a browser would fetch all of it.
config.resolver.resolveRequest = (context, name, platform) =>
  platform === "web" && name === "../InteractionManager"
    ? { type: "empty" }
    : context.resolveRequest(context, name, platform);

module.exports = config;
