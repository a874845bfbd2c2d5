// What the settings of `app.config.ts` can't say: changes to the native projects that are made from them.

import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withAndroidStyles,
  withAppDelegate,
  withMainActivity,
} from "expo/config-plugins";

/** Adds lines before a line of a generated file, once. Another version of its template may lack that line. */
function insertBeforeLine(contents: string, line: string, addition: string, file: string): string {
  if (contents.includes(addition)) return contents;
  if (!contents.includes(line)) throw new Error(`${file} looks different: see scripts/nativeProject.ts.`);
  return contents.replace(line, () => addition + line);
}

/** iOS has no setting for it: the folder of the key-value storage, with members' data, is marked at each start. */
const excludeFromBackupCode = `    if var records = FileManager.default.urls(for: .documentDirectory, in: .userDomainMask).first?
      .appendingPathComponent("mmkv", isDirectory: true) {
      try? FileManager.default.createDirectory(at: records, withIntermediateDirectories: true)
      var values = URLResourceValues()
      values.isExcludedFromBackup = true
      try? records.setResourceValues(values)
    }

`;

const withStorageExcludedFromBackup: ConfigPlugin = (config) =>
  withAppDelegate(config, ({ modResults, ...project }) => {
    const start = "    let delegate = ReactNativeDelegate()\n";
    const contents = insertBeforeLine(
      modResults.contents,
      start,
      excludeFromBackupCode,
      "The start of the iOS application",
    );
    return { ...project, modResults: { ...modResults, contents } };
  });

/** An activity that Android makes anew is given its first link again. */
const ignoreOldLinkCode = `    val isFromHistory = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent.data = null
`;

/** React Native asks for the link once its scripts run: by then another one may have arrived. */
const useNewestLinkCode = `  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

`;

/** Android: a link counts once, and the newest one counts. */
const withLinksOnce: ConfigPlugin = (config) =>
  withMainActivity(config, ({ modResults, ...project }) => {
    const additions = [
      ["import android.os.Bundle\n", "import android.content.Intent\n"],
      ["    super.onCreate(null)\n", ignoreOldLinkCode],
      ["  override fun onCreate(savedInstanceState: Bundle?) {\n", useNewestLinkCode],
    ] as const;
    const contents = additions.reduce(
      (text, [line, addition]) => insertBeforeLine(text, line, addition, "Android's MainActivity"),
      modResults.contents,
    );
    return { ...project, modResults: { ...modResults, contents } };
  });

/** The shop is white by night too. With Android's dark theme, what is typed would be white as well. */
const withLightTheme: ConfigPlugin = (config) =>
  withAndroidStyles(config, (project) => {
    const theme = AndroidConfig.Styles.getStyleParent(project.modResults, { name: "AppTheme" });
    if (!theme) throw new Error("The Android application has another theme: see scripts/nativeProject.ts.");
    theme.$.parent = "Theme.AppCompat.Light.NoActionBar";
    return project;
  });

/** What a shopper changes while the shop is open. Android would begin the window anew for it, and the page would be lost. */
const HANDLED_CONFIG_CHANGES = [
  "fontScale",
  "fontWeightAdjustment",
  "density",
  "locale",
  "layoutDirection",
  "navigation",
];

/** Every phone shows the same Indonesian pages, and none mirrored. iOS goes by the application's own language there. */
const withoutActivityRestarts: ConfigPlugin = (config) =>
  withAndroidManifest(config, (project) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    const kept = activity.$["android:configChanges"]?.split("|") ?? [];
    activity.$["android:configChanges"] = [...new Set([...kept, ...HANDLED_CONFIG_CHANGES])].join("|");
    AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults).$["android:supportsRtl"] = "false";
    return project;
  });

export const withNativeProject: ConfigPlugin = (config) =>
  [withStorageExcludedFromBackup, withLinksOnce, withLightTheme, withoutActivityRestarts].reduce(
    (changed, plugin) => plugin(changed),
    config,
  );
