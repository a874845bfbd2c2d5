// Generates the native projects without any outside service and with all of them. This also fails if the patches of our
// config plugins don't fit the templates of a new Expo version.

import assert from "node:assert/strict";
import { spawnSync } from "node:child_process";
import { cpSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join, relative } from "node:path";
import { after, test } from "node:test";
import { AndroidConfig } from "expo/config-plugins";
import { expoCli, ignoreSettings, offlineExpoSettings, root } from "./build.ts";

const { getMainApplicationOrThrow, readAndroidManifestAsync } = AndroidConfig.Manifest;

ignoreSettings();

// A copy, because a developer's own native projects and settings must stay as they are.
const project = mkdtempSync(join(tmpdir(), "native-projects-"));
after(() => rmSync(project, { recursive: true }));
const isNeeded = (path: string) => !/^(node_modules|\.git|\.env.*|dist|android|ios)$/.test(relative(root, path));
cpSync(root, project, { recursive: true, filter: isNeeded });
symlinkSync(join(root, "node_modules"), join(project, "node_modules"), "junction");

const packageName = "com.kelvanti.shop.staging";
const firebaseApp = {
  client_info: { mobilesdk_app_id: "1:1:android:1", android_client_info: { package_name: packageName } },
  api_key: [{ current_key: "key" }],
};
writeFileSync(join(project, "google-services.json"), JSON.stringify({ client: [firebaseApp] }));
writeFileSync(join(project, "GoogleService-Info.plist"), '<plist version="1.0"><dict></dict></plist>');

const allSettings = {
  APPLE_SIGN_IN: "true",
  APPLICATION_ID: packageName,
  EXPO_PUBLIC_APPSFLYER_ADDRESS: "https://kelvanti.onelink.me",
  EXPO_PUBLIC_CRASH_REPORT_ADDRESS: "https://key@crash.example/1",
  EXPO_PUBLIC_STAGING_APP_STORE_ID: "1",
  EXPO_PUBLIC_STAGING_APPSFLYER_DEV_KEY: "key",
  EXPO_PUBLIC_STAGING_BOT_ID: "bot",
  EXPO_PUBLIC_STAGING_GOOGLE_CLIENT_ID: "id",
  FACEBOOK_APP_ID: "1",
  FACEBOOK_CLIENT_TOKEN: "token",
  FIREBASE_FOLDER: project,
};

function runNode(args: string[], settings: object): string {
  const env = { ...process.env, ...offlineExpoSettings, ...settings };
  const { status, stdout, stderr } = spawnSync(process.execPath, args, { cwd: project, env, encoding: "utf8" });
  assert.equal(status, 0, stdout + stderr);
  return stdout;
}

const generateProject = (platform: "android" | "ios", settings: object) =>
  runNode([expoCli, "prebuild", "--no-install", "--clean", "--platform", platform], settings);

const runAutolinking = (args: string[], settings: object) =>
  runNode(["--eval", "require('expo/bin/autolinking')", "expo-modules-autolinking", ...args, "--json"], settings);

/** Each of these names shows that a project contains an outside service. */
const serviceNames = [
  "apple-authentication",
  "applesignin",
  "appsflyer",
  "fbsdk",
  "firebase",
  "google-signin",
  // Apple takes the text `NSUserTrackingUsageDescription` as a sign that a service tracks shoppers.
  "nsusertracking",
  "onelink",
  "sentry",
  "tracking-transparency",
  "ymchat",
];

/** Returns the packages that CocoaPods would add to the generated project. */
function findExpoPackages(settings: object): string {
  const podfile = readFileSync(join(project, "ios/Podfile"), "utf8");
  // CocoaPods passes the excluded packages to Expo's autolinking.
  const [, excluded = "[]"] = /use_expo_modules!\(exclude: (.*)\)/.exec(podfile) ?? [];
  const options = JSON.parse(excluded).flatMap((name: string) => ["--exclude", name]);
  return runAutolinking(["resolve", "--platform", "apple", ...options], settings);
}

function findServices(platform: "android" | "ios", settings: object): string[] {
  generateProject(platform, settings);
  const linkedPackages =
    runAutolinking(["react-native-config", "--platform", platform], settings) +
    (platform === "ios" ? findExpoPackages(settings) : "");
  const files = readdirSync(join(project, platform), { recursive: true, withFileTypes: true });
  const texts = files
    .filter((file) => file.isFile())
    .map((file) => readFileSync(join(file.parentPath, file.name), "utf8"));
  // Ignore the lists of excluded packages, because the project doesn't contain these packages.
  const text = texts.join("\n").replace(/^expoAutolinking\.exclude = .*|use_expo_modules!.*/gm, "") + linkedPackages;
  return serviceNames.filter((name) => text.toLowerCase().includes(name));
}

for (const [platform, services] of [
  ["android", ["appsflyer", "fbsdk", "firebase", "google-signin", "onelink", "sentry", "ymchat"]],
  [
    "ios",
    [
      "apple-authentication",
      "applesignin",
      "appsflyer",
      "firebase",
      "nsusertracking",
      "onelink",
      "sentry",
      "tracking-transparency",
    ],
  ],
] as const) {
  test(`the ${platform} project only contains the outside services whose settings are given`, () => {
    assert.deepEqual(findServices(platform, {}), []);
    assert.deepEqual(findServices(platform, allSettings), services);
  });
}

test("the Android project keeps its backup rules and layout direction, whatever the packages declare", async () => {
  for (const settings of [{}, allSettings]) {
    generateProject("android", settings);
    const file = join(project, "android/app/src/main/AndroidManifest.xml");
    const application = getMainApplicationOrThrow(await readAndroidManifestAsync(file)).$;
    const keptNames = application["tools:replace"]?.split(",") ?? [];
    // Android's build would stop if one of these attributes had no value.
    assert.deepEqual(Object.fromEntries(keptNames.map((name) => [name, Reflect.get(application, name)])), {
      "android:allowBackup": "false",
      "android:dataExtractionRules": "@xml/secure_store_data_extraction_rules",
      "android:fullBackupContent": "@xml/secure_store_backup_rules",
      "android:supportsRtl": "false",
    });
  }
});

test("the projects have the id of the chosen environment, and can't contain a bundle with other settings", () => {
  const settings = { EXPO_PUBLIC_ENVIRONMENT: "Staging", BUILD_NUMBER: "2" };
  runNode([expoCli, "prebuild", "--no-install"], settings);
  const androidProject = readFileSync(join(project, "android/app/build.gradle"), "utf8");
  const iosProject = readFileSync(join(project, "ios/Kelvanti.xcodeproj/project.pbxproj"), "utf8");
  assert.match(androidProject, /applicationId 'com\.kelvanti\.shop\.staging'/);
  assert.match(iosProject, /PRODUCT_BUNDLE_IDENTIFIER = "com\.kelvanti\.shop\.staging"/);
  // Otherwise, phones of shoppers would install updates for staging.
  const androidTexts = readFileSync(join(project, "android/app/src/main/res/values/strings.xml"), "utf8");
  assert.match(androidTexts, /"expo_runtime_version".*-Staging</);

  // Gradle and Xcode run this command. Here, it doesn't get the setting.
  const options = "--dev false --entry-file index.ts --bundle-output bundle.js --platform".split(" ");
  for (const platform of ["android", "ios"])
    assert.throws(() => runNode([expoCli, "export:embed", ...options, platform], {}), /generated with other settings/);

  // Gradle also runs this script if it keeps the old bundle.
  const script = join(root, "node_modules/expo-updates/utils/build/createUpdatesResources.js");
  const createResources = (changes: object) =>
    runNode([script, "android", project, project, "all", "index.ts", "production"], { ...settings, ...changes });
  createResources({ PORT: "1", EXPO_PUBLIC_PRODUCTION_TOKEN: "token" });
  assert.throws(() => createResources({ BUILD_NUMBER: "3" }), /generated with other settings/);
});
