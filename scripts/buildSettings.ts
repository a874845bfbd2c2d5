// Checks the settings of a build, and shows what they build.

import "./loadSettings.ts";
import { createHash, X509Certificate } from "node:crypto";
import { existsSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { catalogDefaults } from "../app/config/catalogDefaults.ts";
import { requiredProductionSettings } from "../app/config/requiredProductionSettings.ts";
import { AppEnvironment, builtApplicationId } from "../app/config/selectEnvironment.ts";
import {
  environment,
  getConnectedServices,
  getEnvironmentSetting,
  isConnected,
  type PhonePlatform,
  settingGroups,
} from "./outsideServices.ts";

const root = join(import.meta.dirname, "..");
const isProduction = environment === "Production";

type Platform = "web" | PhonePlatform;

/** Reads the platform from a command such as `expo export --platform ios` or `expo run:ios`. Other commands mean all. */
function getBuiltPlatforms(): Platform[] {
  // `expo config` builds nothing. The upload of source maps calls this command.
  if (process.argv.includes("config")) return [];
  const platforms: Platform[] = ["web", "android", "ios"];
  const isNamed = (platform: Platform) => process.argv.some((word) => word.replace(/^(--|run:)/, "") === platform);
  return platforms.some(isNamed) ? platforms.filter(isNamed) : platforms;
}

function findMissingSettings() {
  const isGiven = (name: string) => Boolean(process.env[name]);
  const requiredSettings = [
    ...(isProduction ? requiredProductionSettings : []),
    ...settingGroups.filter((group) => group.some(isGiven)).flat(),
  ];
  // The dialog that offers a new version opens the App Store. AppsFlyer also needs the id.
  if (getBuiltPlatforms().includes("ios") && (isProduction || isConnected("attribution", "ios")))
    requiredSettings.push(getEnvironmentSetting("APP_STORE_ID"));
  return requiredSettings.filter((name) => !isGiven(name));
}

/** The excluded names belong to Expo. */
const isPublicSetting = (name: string) => /^EXPO_PUBLIC_(?!FOLDER|PROJECT_ROOT|USE_RN_FETCH)/.test(name);

/** Finds settings that neither the application nor Expo reads, for example because of a typing error. */
function findUnknownSettings() {
  const files = ["settings.ts", "selectEnvironment.ts"].map((name) => join(root, "app/config", name));
  const knownSettings = files.flatMap((file) => readFileSync(file, "utf8").match(/EXPO_PUBLIC_\w+/g));
  return Object.keys(process.env).filter((name) => isPublicSetting(name) && !knownSettings.includes(name));
}

const findSettings = (name: RegExp, value: RegExp) =>
  Object.keys(process.env).filter((key) => name.test(key) && value.test(process.env[key] ?? ""));

/** Finds URLs that don't use https, because other people in the same network could read and change the data. */
const findInsecureUrls = () =>
  findSettings(
    /^(EXPO_PUBLIC_(?!INTEGRATION|STAGING|STAND_IN).*|UPDATES)_(ADDRESS|ENDPOINT|HELP)$/,
    /^(?!(https:\/\/\S+)?$)/,
  );

/**
 * Phones reject all updates if the certificate isn't made for signing code. The application contains the whole file, so a
 * private key in it would become public.
 */
function isCodeSigningCertificate(file: string) {
  const codeSigning = "1.3.6.1.5.5.7.3.3";
  try {
    const text = readFileSync(file, "utf8");
    return new X509Certificate(text).keyUsage?.includes(codeSigning) && !text.includes("PRIVATE KEY");
  } catch {
    return false;
  }
}

/** Stops the build if the settings can't be right. */
export function checkSettings() {
  const environmentNames: string[] = ["", ...Object.values(AppEnvironment)];
  const isKnownEnvironment = environmentNames.includes(process.env.EXPO_PUBLIC_ENVIRONMENT ?? "");
  const certificate = process.env.UPDATES_CERTIFICATE;
  const problems = {
    "also needs these settings": findMissingSettings(),
    "has settings that don't exist": findUnknownSettings(),
    "has a setting with an unknown value": [
      ...(isKnownEnvironment ? [] : ["EXPO_PUBLIC_ENVIRONMENT"]),
      ...findSettings(/^APPLE_SIGN_IN$/, /^(?!(true)?$)/),
    ],
    "needs valid URLs that begin with https://": isProduction ? findInsecureUrls() : [],
    "needs the payment provider's real environment, not the one for tests": isProduction
      ? findSettings(/^EXPO_PUBLIC_PRODUCTION_MIDTRANS_/, /^SB-|\.sandbox\./)
      : [],
    // The application appends paths to these URLs, and recognizes links to the shop by them.
    "needs URLs without a slash at the end": findSettings(/^EXPO_PUBLIC_.*_(ADDRESS|ENDPOINT)$/, /\/$/),
    // The application appends "/rest/V1/…".
    "needs a URL without /rest": findSettings(/_ENDPOINT$/, /\/rest(\/|$)/),
    "needs positive whole numbers": findSettings(
      /^(BUILD_NUMBER|EXPO_PUBLIC_.*(APP_STORE_ID|ATTRIBUTE_SET|FLASH_SALE_CATEGORY))$/,
      /^(?!([1-9]\d*)?$)/,
    ),
    "needs the names of folders without their paths": findSettings(/^EXPO_PUBLIC_.*_PICTURE_FOLDER$/, /\//),
    "needs the path of a code-signing certificate, in a file without a private key":
      !certificate || isCodeSigningCertificate(certificate) ? [] : ["UPDATES_CERTIFICATE"],
  };
  const messages = Object.entries(problems)
    .filter(([, names]) => names.length > 0)
    .map(([problem, names]) => `The build for ${environment} ${problem}: ${names.join(", ")}.`);
  if (messages.length > 0) throw new Error(messages.join(" "));
}

/** Returns the URL of the real back end, or "" for the stand-in. */
export const getBackendUrl = () => process.env[getEnvironmentSetting("ENDPOINT")] ?? "";

/** The application needs the ids of all environments, because its own id can select the environment. */
const belongsToOtherEnvironment = (name: string) =>
  /^EXPO_PUBLIC_(INTEGRATION|STAGING|PRODUCTION)_(?!APP_ID$)/.test(name) && !name.startsWith(getEnvironmentSetting(""));

/** Keeps the URLs and tokens of other environments out of the bundle, because everybody can read it. */
export function removeOtherEnvironments() {
  for (const name of Object.keys(process.env)) if (belongsToOtherEnvironment(name)) delete process.env[name];
}

/** Returns a hash of all settings that change the native project or its bundle. */
function hashSettings() {
  // Leave out the only secret. It is always given together with `SENTRY_ORG`, and the project doesn't contain it.
  const names = ["BUILD_NUMBER", ...settingGroups.flat()].filter((name) => name !== "SENTRY_AUTH_TOKEN");
  const settings = Object.entries(process.env).filter(
    ([name, value]) => value && (isPublicSetting(name) || names.includes(name)) && !belongsToOtherEnvironment(name),
  );
  return createHash("sha256").update(JSON.stringify(settings.sort())).digest("hex").slice(0, 8);
}

function describeBuild(platform: Platform) {
  const services = platform === "web" ? [] : getConnectedServices(platform);
  return [
    `${platform} build for ${environment} (${builtApplicationId})`,
    `back end: ${getBackendUrl() || "stand-in"}`,
    `connected services: ${services.join(", ") || "none"}`,
    `hash of the settings: ${hashSettings()}`,
  ].join(", ");
}

const getBuildDescriptionFile = (platform: PhonePlatform) => join(root, platform, "build-description.txt");

/** Saves in a generated project what it was generated for, and prints the same. */
export function saveBuildDescription(platform: PhonePlatform) {
  const description = describeBuild(platform);
  console.log(`Generating: ${description}`);
  writeFileSync(getBuildDescriptionFile(platform), description);
}

/** Stops if the native project that will contain the bundle was generated with other settings. */
function checkNativeProject(platform: PhonePlatform) {
  const file = getBuildDescriptionFile(platform);
  const generated = existsSync(file) ? readFileSync(file, "utf8") : undefined;
  if (generated && generated !== describeBuild(platform))
    throw new Error(`The native project was generated with other settings: ${generated}.
Write all settings of the release to .env, because Xcode and Android Studio don't see those of a terminal.
Delete .env.development and .env.production, because only some of the commands read them.
Then generate the project again with "npx expo prebuild --clean --platform ${platform}".`);
}

/** Prints what the bundler builds. */
export function reportBuild() {
  // Xcode and Gradle call `expo export:embed`. `expo run:ios` creates the bundle before it starts Xcode. If no script has
  // changed, Gradle keeps the old bundle, but still calls a script of `expo-updates` with the platform as first argument.
  const isForNativeProject =
    process.env.NODE_ENV === "production" && /^(export:embed|run:|android$|ios$)/.test(process.argv[2] ?? "");
  for (const platform of getBuiltPlatforms()) {
    // `build.ts` only shows warnings and errors.
    console.warn(`Bundling: ${describeBuild(platform)}`);
    if (isForNativeProject && platform !== "web") checkNativeProject(platform);
  }
  if (!isProduction) return;
  const catalogSettings = Object.entries(catalogDefaults).map(
    ([name, value]) => `${name}=${process.env[name] || value}`,
  );
  console.warn(`Settings that must fit the back end's catalogue: ${catalogSettings.join(", ")}`);
}

/** Call this at the end of a build, because it may be for another environment than intended. */
export function reportEnvironment() {
  console.log(`These bundles are for ${environment}, and use ${getBackendUrl() || "the stand-in back end"}.`);
  if (environment === "Integration") console.log("For a release, set EXPO_PUBLIC_ENVIRONMENT to Production.");
}
