// Patches the generated iOS project for the connected services, because their own config plugins don't support Expo's
// current template.

import { readFile, writeFile } from "node:fs/promises";
import { join } from "node:path";
import {
  type ConfigPlugin,
  withAppDelegate,
  withDangerousMod,
  withEntitlementsPlist,
  withPodfile,
  withPodfileProperties,
} from "expo/config-plugins";
import { insertBeforeLine } from "./insertBeforeLine.ts";
import { getConnectedModules, getUnusedPackages, isConnected } from "./outsideServices.ts";

export const addToAppDelegate =
  (line: string, code: string): ConfigPlugin =>
  (config) =>
    withAppDelegate(config, ({ modResults, ...project }) => {
      const contents = insertBeforeLine(modResults.contents, line, code, "The AppDelegate of iOS");
      return { ...project, modResults: { ...modResults, contents } };
    });

/** Installs Firebase with CocoaPods, because each package that uses its Swift package gets its own copy of Firebase. */
const firebasePodSettings = `$RNFirebaseDisableSPM = true
# Leaves out the code that reads the advertising identifier.
$RNFirebaseAnalyticsWithoutAdIdSupport = true

`;

const withFirebasePods: ConfigPlugin = (config) =>
  withPodfile(config, ({ modResults, ...project }) => {
    const line = "prepare_react_native_project!\n";
    const contents = insertBeforeLine(modResults.contents, line, firebasePodSettings, "The Podfile");
    return { ...project, modResults: { ...modResults, contents } };
  });

const withFirebaseFrameworks: ConfigPlugin = (config) =>
  withPodfileProperties(config, (project) => {
    // Firebase needs frameworks, but packages that include React Native's headers must stay libraries. Expo recognizes
    // most of those packages, but not these two.
    const libraries = ["react-native-maps", ...(isConnected("attribution", "ios") ? ["react-native-appsflyer"] : [])];
    project.modResults["ios.useFrameworks"] = "static";
    project.modResults["ios.forceStaticLinking"] = JSON.stringify(libraries);
    return project;
  });

// Firebase's config plugin adds the import, but warns that it can't add this call.
const withFirebaseStart = addToAppDelegate(
  "    let delegate = ReactNativeDelegate()\n",
  "    FirebaseApp.configure()\n\n",
);

/** Expo's SceneDelegate calls these methods for every link, and also passes the link to React Native. */
const withReportedLinks = addToAppDelegate(
  "  public override func application(\n",
  `  public override func application(
    _ app: UIApplication,
    open url: URL,
    options: [UIApplication.OpenURLOptionsKey: Any] = [:]
  ) -> Bool {
    AppsFlyerAttribution.shared().handleOpen(url, options: options)
    return super.application(app, open: url, options: options)
  }

  public override func application(
    _ application: UIApplication,
    continue userActivity: NSUserActivity,
    restorationHandler: @escaping ([UIUserActivityRestoring]?) -> Void
  ) -> Bool {
    AppsFlyerAttribution.shared().continue(userActivity, restorationHandler: nil)
    return super.application(application, continue: userActivity, restorationHandler: restorationHandler)
  }

`,
);

/** Makes `AppsFlyerAttribution` known to Swift. Its header needs Foundation, but doesn't import it. */
const attributionHeaders = "#import <Foundation/Foundation.h>\n#import <AppsFlyerAttribution.h>\n\n";

const withAttributionHeaders: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    "ios",
    async (project) => {
      const { platformProjectRoot, projectName = "" } = project.modRequest;
      const file = join(platformProjectRoot, projectName, `${projectName}-Bridging-Header.h`);
      const contents = await readFile(file, "utf8");
      await writeFile(file, insertBeforeLine(contents, "//\n", attributionHeaders, "The bridging header of iOS"));
      return project;
    },
  ]);

/** Expo links some packages even if `react-native.config.ts` excludes them. */
const withoutUnusedPackages: ConfigPlugin = (config) =>
  withPodfile(config, ({ modResults, ...project }) => {
    const packages = getUnusedPackages("ios");
    // Apple expects an application with this package to ask shoppers whether they may be tracked.
    if (!getConnectedModules("ios").includes("trackingPermission")) packages.push("expo-tracking-transparency");
    const contents = modResults.contents.replace(
      "use_expo_modules!\n",
      `use_expo_modules!(exclude: ${JSON.stringify(packages)})\n`,
    );
    return { ...project, modResults: { ...modResults, contents } };
  });

/**
 * Expo adds this entitlement even if the build doesn't use `expo-apple-authentication`. Xcode then refuses to sign the
 * application, unless the company has enabled the sign-in with Apple for the application's id.
 */
const withoutAppleSignIn: ConfigPlugin = (config) =>
  withEntitlementsPlist(config, (project) => {
    delete project.modResults["com.apple.developer.applesignin"];
    return project;
  });

export const withIosServices: ConfigPlugin = (config) =>
  [
    withoutUnusedPackages,
    ...(isConnected("appleSignIn", "ios") ? [] : [withoutAppleSignIn]),
    ...(isConnected("analytics", "ios") ? [withFirebasePods, withFirebaseFrameworks, withFirebaseStart] : []),
    ...(isConnected("attribution", "ios") ? [withAttributionHeaders, withReportedLinks] : []),
  ].reduce((changedConfig, plugin) => plugin(changedConfig), config);
