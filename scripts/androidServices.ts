// Changes the generated Android project for outside services, where the config plugins of their packages aren't enough.

import { readFile, writeFile } from "node:fs/promises";
import { join } from "node:path";
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withDangerousMod,
  withProjectBuildGradle,
  withSettingsGradle,
} from "expo/config-plugins";
import {
  withFacebookAppIdString,
  withFacebookManifest,
} from "react-native-fbsdk-next/plugin/build/withFacebookAndroid.js";
import { insertBeforeLine } from "./insertBeforeLine.ts";
import { getUnusedPackages, isConnected } from "./outsideServices.ts";

/** Expo links some packages even if `react-native.config.ts` excludes them. */
const withoutUnusedPackages: ConfigPlugin = (config) =>
  withSettingsGradle(config, (project) => {
    const { modResults } = project;
    const line = "expoAutolinking.useExpoModules()\n";
    const addition = `expoAutolinking.exclude = ${JSON.stringify(getUnusedPackages("android"))}\n`;
    modResults.contents = insertBeforeLine(modResults.contents, line, addition, "settings.gradle");
    return project;
  });

/** Release builds remove or rename classes and fields, unless a rule keeps them. */
const withKeepRules =
  (...rules: string[]): ConfigPlugin =>
  (config) =>
    withDangerousMod(config, [
      "android",
      async (project) => {
        const path = join(project.modRequest.platformProjectRoot, "app/proguard-rules.pro");
        const line = "# Add any project specific keep options here:\n";
        const addition = `${rules.join("\n")}\n\n`;
        await writeFile(path, insertBeforeLine(await readFile(path, "utf8"), line, addition, "proguard-rules.pro"));
        return project;
      },
    ]);

/** AppsFlyer's documentation requires these rules. */
const withAttributionKeepRules = withKeepRules(
  "-keep class com.appsflyer.** { *; }",
  "-keep class kotlin.jvm.internal.Intrinsics { *; }",
  "-keep class kotlin.collections.** { *; }",
);

/** The build file of AppsFlyer's package adds fields to the class `BuildConfig`, but doesn't enable this class. */
const enableBuildConfigCode = `subprojects {
  if (name == "react-native-appsflyer") plugins.withId("com.android.library") { android.buildFeatures.buildConfig = true }
}

`;

const withAttributionBuildConfig: ConfigPlugin = (config) =>
  withProjectBuildGradle(config, (project) => {
    const { modResults } = project;
    const line = 'apply plugin: "expo-root-project"\n';
    modResults.contents = insertBeforeLine(modResults.contents, line, enableBuildConfigCode, "build.gradle");
    return project;
  });

const withFacebook: ConfigPlugin = (config) => {
  const appID = process.env.FACEBOOK_APP_ID;
  const options = {
    appID,
    clientToken: process.env.FACEBOOK_CLIENT_TOKEN,
    displayName: "Kelvanti",
    scheme: `fb${appID}`,
    // The application starts the SDK and sends the events itself.
    isAutoInitEnabled: false,
    autoLogAppEventsEnabled: false,
    advertiserIDCollectionEnabled: false,
  };
  // Don't use the package's whole plugin, because it also changes the iOS project.
  const configWithFacebook = withFacebookManifest(withFacebookAppIdString(config, options), options);
  return withAndroidManifest(configWithFacebook, (project) => {
    // If several packages request access to Android's advertising services, their requests can conflict and stop the
    // build. The shop doesn't need this access.
    const property = [{ $: { "android:name": "android.adservices.AD_SERVICES_CONFIG", "tools:node": "remove" } }];
    Object.assign(AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults), { property });
    return project;
  });
};

/** The chat exchanges these objects with its web page as JSON, so their fields must keep their names. */
const withChat = withKeepRules("-keep class com.yellowmessenger.ymchat.models.** { *; }");

export const withAndroidServices: ConfigPlugin = (config) =>
  [
    withoutUnusedPackages,
    ...(isConnected("attribution", "android") ? [withAttributionKeepRules, withAttributionBuildConfig] : []),
    ...(isConnected("facebook", "android") ? [withFacebook] : []),
    ...(isConnected("chat", "android") ? [withChat] : []),
  ].reduce((changedConfig, plugin) => plugin(changedConfig), config);
