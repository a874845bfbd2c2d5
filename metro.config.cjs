const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);
// A module runs when it is first used, so that the first screen waits for nothing that it does not show.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
