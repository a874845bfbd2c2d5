// Patches the generated Android and iOS projects, because `app.config.ts` has no settings for these changes.

import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withAndroidStyles,
  withDangerousMod,
  withMainActivity,
  withMainApplication,
} from "expo/config-plugins";
import { withAndroidServices } from "./androidServices.ts";
import { saveBuildDescription } from "./buildSettings.ts";
import { insertBeforeLine } from "./insertBeforeLine.ts";
import { addToAppDelegate, withIosServices } from "./iosServices.ts";
import type { PhonePlatform } from "./outsideServices.ts";

const withBuildDescription =
  (platform: PhonePlatform): ConfigPlugin =>
  (config) =>
    withDangerousMod(config, [
      platform,
      (project) => {
        saveBuildDescription(platform);
        return project;
      },
    ]);

/** Excludes the key-value storage from iOS backups, because it contains members' data. */
const excludeFromBackupCode = `    if var records = FileManager.default.urls(for: .documentDirectory, in: .userDomainMask).first?
      .appendingPathComponent("mmkv", isDirectory: true) {
      try? FileManager.default.createDirectory(at: records, withIntermediateDirectories: true)
      var values = URLResourceValues()
      values.isExcludedFromBackup = true
      try? records.setResourceValues(values)
    }

`;

const withStorageExcludedFromBackup = addToAppDelegate(
  "    let delegate = ReactNativeDelegate()\n",
  excludeFromBackupCode,
);

/**
 * React Native reuses native text fields in other forms. After iOS has suggested a password, such a field can stay
 * yellow and refuse letters. This code makes React Native create a new field each time.
 */
const createNewTextFieldsCode = `    if let textField = NSClassFromString("RCTTextInputComponentView") {
      let shouldBeRecycled: @convention(block) (AnyObject) -> Bool = { _ in false }
      class_addMethod(
        object_getClass(textField), // the metaclass, because React Native calls a class method
        NSSelectorFromString("shouldBeRecycled"),
        imp_implementationWithBlock(shouldBeRecycled),
        "B@:"
      )
    }

`;

const withNewTextFields = addToAppDelegate("    let delegate = ReactNativeDelegate()\n", createNewTextFieldsCode);

const addToAndroidClass =
  (withClass: typeof withMainActivity, additions: [line: string, addition: string][]): ConfigPlugin =>
  (config) =>
    withClass(config, ({ modResults, ...project }) => {
      const contents = additions.reduce(
        (text, [line, addition]) => insertBeforeLine(text, line, addition, modResults.path),
        modResults.contents,
      );
      return { ...project, modResults: { ...modResults, contents } };
    });

/**
 * When Android recreates the activity, or opens it from the list of recent applications, it passes the old link again.
 * This code removes that link.
 */
const ignoreOldLinkCode = `    val isFromHistory = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent.data = null
`;

/** Lets React Native's scripts read the newest link if a second one has arrived before they start. */
const useNewestLinkCode = `  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

`;

const withLinksOpenedOnce = addToAndroidClass(withMainActivity, [
  ["import android.os.Bundle\n", "import android.content.Intent\n"],
  ["    super.onCreate(null)\n", ignoreOldLinkCode],
  ["  override fun onCreate(savedInstanceState: Bundle?) {\n", useNewestLinkCode],
]);

/**
 * The shop has no dark design. On phones with a dark theme, shoppers would otherwise type white text on white, and
 * dialogs would have black buttons on a dark background.
 */
const withoutDarkTheme = addToAndroidClass(withMainApplication, [
  ["import com.facebook.react.PackageList\n", "import androidx.appcompat.app.AppCompatDelegate\n"],
  ["    loadReactNative(this)\n", "    AppCompatDelegate.setDefaultNightMode(AppCompatDelegate.MODE_NIGHT_NO)\n"],
]);

/** Xiaomi phones can darken applications by force, which would make texts unreadable. */
const withoutForcedDarkColors: ConfigPlugin = (config) =>
  withAndroidStyles(config, ({ modResults, ...project }) => {
    const parent = AndroidConfig.Styles.getAppThemeGroup();
    const setting = { add: true, parent, name: "android:forceDarkAllowed", value: "false" };
    return { ...project, modResults: AndroidConfig.Styles.assignStylesValue(modResults, setting) };
  });

/**
 * Settings of the phone that can change while the shop is open. Without this list, Android would restart the activity
 * after such a change, and the shopper would lose the current screen.
 */
const handledConfigChanges = [
  "fontScale",
  "fontWeightAdjustment",
  "density",
  "locale",
  "layoutDirection",
  "navigation",
];

const withoutActivityRestarts: ConfigPlugin = (config) =>
  withAndroidManifest(config, (project) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    const existing = activity.$["android:configChanges"]?.split("|") ?? [];
    activity.$["android:configChanges"] = [...new Set([...existing, ...handledConfigChanges])].join("|");
    return project;
  });

const withApplicationAttributes: ConfigPlugin = (config) =>
  withAndroidManifest(config, (project) => {
    Object.assign(AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults).$, {
      // On phones with a right-to-left language, Android would mirror the shop, although its texts are in Indonesian.
      "android:supportsRtl": "false",
      // Some packages declare other values, which would stop the build. The shop's backup rules exclude members' data.
      "tools:replace": "android:allowBackup,android:dataExtractionRules,android:fullBackupContent,android:supportsRtl",
    });
    return project;
  });

export const withNativeProject: ConfigPlugin = (config) =>
  [
    withBuildDescription("android"),
    withBuildDescription("ios"),
    withStorageExcludedFromBackup,
    withNewTextFields,
    withLinksOpenedOnce,
    withoutDarkTheme,
    withoutForcedDarkColors,
    withoutActivityRestarts,
    withApplicationAttributes,
    withIosServices,
    withAndroidServices,
  ].reduce((changedConfig, plugin) => plugin(changedConfig), config);
