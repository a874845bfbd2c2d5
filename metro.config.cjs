const { join } = require("node:path");
const sentry = require("@sentry/react-native/metro");
const { getDefaultConfig } = require("expo/metro-config");
const { removeOtherEnvironments, reportBuild } = require("./scripts/buildSettings.ts");
const { getConnectedModules, isConnected } = require("./scripts/outsideServices.ts");

reportBuild();
if (process.env.NODE_ENV === "production") removeOtherEnvironments();

/** Adds an id to the bundle, with which the crash reporter finds its source map. */
function addBundleId(options) {
  const { platform } = options.graph.transformOptions;
  return isConnected("crashReports", platform)
    ? sentry.unstableBeforeAssetSerializationDebugIdPlugin(options)
    : options.premodules;
}

const config = getDefaultConfig(__dirname, { unstable_beforeAssetSerializationPlugins: [addBundleId] });
// Runs each module only when it is first used, so that the first screen appears sooner.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

const getModulePath = (name) => join(__dirname, "app/platform", name);
const connectedModules = {
  android: getConnectedModules("android").map(getModulePath),
  ios: getConnectedModules("ios").map(getModulePath),
};

config.resolver.resolveRequest = (context, name, platform) => {
  // Leave out React Navigation's module `InteractionManager` in browsers. The shop doesn't need it, and it would load
  // all of React Native.
  if (platform === "web" && name === "../InteractionManager") return { type: "empty" };
  const isConnectedModule = connectedModules[platform]?.includes(join(context.originModulePath, "..", name));
  return context.resolveRequest(context, isConnectedModule ? `${name}.connected` : name, platform);
};

// Leave out parts of the crash reporter that the shop doesn't use, such as its form for feedback.
const withoutReplay = sentry.withSentryResolver(config, false);
const withoutFeedback = sentry.withSentryFeedbackResolver(withoutReplay, false);
module.exports = sentry.withSentryExcludeServerOnlyResolver(withoutFeedback);
