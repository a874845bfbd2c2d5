import assert from "node:assert/strict";
import { execFileSync, spawnSync } from "node:child_process";
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { after, test } from "node:test";
import { rootCertificates } from "node:tls";
import { pathToFileURL } from "node:url";
import { parseEnv } from "node:util";
import { requiredProductionSettings } from "../app/config/requiredProductionSettings.ts";

/** Runs code in a process of its own, because modules read the settings when they are loaded. */
function runWithSettings(code: string, platform: string, settings: Record<string, string>) {
  const module = pathToFileURL(join(import.meta.dirname, "buildSettings.ts"));
  const script = `import { checkSettings, removeOtherEnvironments, reportBuild } from "${module}"; ${code}`;
  const env = { NODE_ENV: "production" as const, EXPO_NO_DOTENV: "1", ...settings };
  const options = ["--input-type=module", "--eval", script, platform];
  return spawnSync(process.execPath, options, { env, encoding: "utf8" });
}

function findRejectedSetting(platform: string, settings: Record<string, string>) {
  const { stderr } = runWithSettings("checkSettings();", platform, settings);
  return /^Error: .*: (\w+)\.$/m.exec(stderr)?.[1] ?? stderr;
}

const production = {
  EXPO_PUBLIC_ENVIRONMENT: "Production",
  ...Object.fromEntries(requiredProductionSettings.map((name) => [name, "https://shop.example"])),
};

// A certificate and a key as `docs/releases.md` describes, and files that people could mistake for such a certificate.
const folder = mkdtempSync(join(tmpdir(), "build-settings-"));
after(() => rmSync(folder, { recursive: true }));
const expoUpdatesCli = join(import.meta.dirname, "../node_modules/expo-updates/bin/cli.js");
const folders = ["--key-output-directory", folder, "--certificate-output-directory", folder];
const owner = ["--certificate-common-name", "Test", "--certificate-validity-duration-years", "1"];
execFileSync(process.execPath, [expoUpdatesCli, "codesigning:generate", ...folders, ...owner]);
const readFile = (name: string) => readFileSync(join(folder, name), "utf8");
writeFileSync(join(folder, "certificate-and-key.pem"), readFile("certificate.pem") + readFile("private-key.pem"));
writeFileSync(join(folder, "website.pem"), rootCertificates[0] ?? "");

const createUpdateSettings = (certificate: string) => ({
  UPDATES_ADDRESS: "https://updates.example",
  UPDATES_CERTIFICATE: join(folder, certificate),
});

const cases: [title: string, platform: string, settings: Record<string, string>, rejectedSetting: string][] = [
  ["no settings", "ios", {}, ""],
  ["all production settings", "android", production, ""],
  ["a missing production setting", "web", { ...production, EXPO_PUBLIC_FONT_ADDRESS: "" }, "EXPO_PUBLIC_FONT_ADDRESS"],
  ["no page in the App Store", "ios", production, "EXPO_PUBLIC_PRODUCTION_APP_STORE_ID"],
  ["no page in the App Store, but a command that doesn't build", "config", production, ""],
  [
    "the end of a link to the App Store instead of the number",
    "ios",
    { ...production, EXPO_PUBLIC_PRODUCTION_APP_STORE_ID: "id123" },
    "EXPO_PUBLIC_PRODUCTION_APP_STORE_ID",
  ],
  [
    "a name instead of the number of a category",
    "web",
    { EXPO_PUBLIC_FLASH_SALE_CATEGORY: "flash-sale" },
    "EXPO_PUBLIC_FLASH_SALE_CATEGORY",
  ],
  [
    "a path instead of a folder",
    "web",
    { EXPO_PUBLIC_STAGING_PICTURE_FOLDER: "cache/1a" },
    "EXPO_PUBLIC_STAGING_PICTURE_FOLDER",
  ],
  ["a URL without https", "web", { ...production, EXPO_PUBLIC_WEB_ADDRESS: "shop.id" }, "EXPO_PUBLIC_WEB_ADDRESS"],
  [
    "the payment provider's test environment",
    "web",
    { ...production, EXPO_PUBLIC_PRODUCTION_MIDTRANS_ADDRESS: "https://api.sandbox.midtrans.com" },
    "EXPO_PUBLIC_PRODUCTION_MIDTRANS_ADDRESS",
  ],
  [
    "a key for the payment provider's test environment",
    "web",
    { ...production, EXPO_PUBLIC_PRODUCTION_MIDTRANS_CLIENT_KEY: "SB-Mid-client-1" },
    "EXPO_PUBLIC_PRODUCTION_MIDTRANS_CLIENT_KEY",
  ],
  ["a slash after a URL", "web", { EXPO_PUBLIC_WEB_ADDRESS: "https://shop.example/" }, "EXPO_PUBLIC_WEB_ADDRESS"],
  [
    "the URL of the back end's routes",
    "web",
    { EXPO_PUBLIC_STAGING_ENDPOINT: "https://shop.example/rest" },
    "EXPO_PUBLIC_STAGING_ENDPOINT",
  ],
  [
    "an update URL without https",
    "android",
    { ...production, ...createUpdateSettings("certificate.pem"), UPDATES_ADDRESS: "shop.example" },
    "UPDATES_ADDRESS",
  ],
  ["a missing certificate", "ios", createUpdateSettings("missing.pem"), "UPDATES_CERTIFICATE"],
  ["an ordinary certificate", "ios", createUpdateSettings("website.pem"), "UPDATES_CERTIFICATE"],
  ["a key instead of a certificate", "ios", createUpdateSettings("private-key.pem"), "UPDATES_CERTIFICATE"],
  ["a key beside the certificate", "ios", createUpdateSettings("certificate-and-key.pem"), "UPDATES_CERTIFICATE"],
  ["half of a service's settings", "android", { FACEBOOK_APP_ID: "1" }, "FACEBOOK_CLIENT_TOKEN"],
  ["a misspelt name", "web", { EXPO_PUBLIC_WEB_ADRESS: "https://shop.example" }, "EXPO_PUBLIC_WEB_ADRESS"],
  ["a service that is switched off by a word", "ios", { APPLE_SIGN_IN: "false" }, "APPLE_SIGN_IN"],
  ["a misspelt environment", "web", { ...production, EXPO_PUBLIC_ENVIRONMENT: "staging" }, "EXPO_PUBLIC_ENVIRONMENT"],
];

for (const [title, platform, settings, rejectedSetting] of cases)
  test(`checks a build with ${title}`, () => assert.equal(findRejectedSetting(platform, settings), rejectedSetting));

test("a build with an unchanged copy of .env.example stops, and names all settings without a value", () => {
  const settings = parseEnv(readFileSync(join(import.meta.dirname, "../.env.example"), "utf8")) as Record<
    string,
    string
  >;
  const missingSettings = [...requiredProductionSettings, "EXPO_PUBLIC_PRODUCTION_APP_STORE_ID"];
  assert.deepEqual(Object.keys(settings).sort(), ["EXPO_PUBLIC_ENVIRONMENT", ...missingSettings].sort());
  const { stderr } = runWithSettings("checkSettings();", "ios", settings);
  assert.match(stderr, new RegExp(`also needs these settings: ${missingSettings.join(", ")}\\.$`, "m"));
});

test("a production build prints which catalogue settings it uses, also the default values", () => {
  const { stderr } = runWithSettings("reportBuild();", "web", { ...production, EXPO_PUBLIC_FLASH_SALE_CATEGORY: "77" });
  assert.match(stderr, /EXPO_PUBLIC_PRODUCTION_ATTRIBUTE_SET=13, EXPO_PUBLIC_FLASH_SALE_CATEGORY=77$/m);
});

test("only the chosen environment's values remain for the bundle, but the ids of all environments", () => {
  const settings = {
    APPLICATION_ID: "id.shop.test",
    EXPO_PUBLIC_PRODUCTION_APP_ID: "id.shop",
    EXPO_PUBLIC_PRODUCTION_TOKEN: "production-token",
    EXPO_PUBLIC_STAGING_APP_ID: "id.shop.test",
    EXPO_PUBLIC_STAGING_TOKEN: "staging-token",
    EXPO_PUBLIC_WEB_ADDRESS: "https://shop.example",
  };
  const { stdout } = runWithSettings(
    "removeOtherEnvironments(); console.log(JSON.stringify(process.env));",
    "web",
    settings,
  );
  const { EXPO_PUBLIC_PRODUCTION_TOKEN: _, ...remainingSettings } = settings;
  assert.partialDeepStrictEqual(JSON.parse(stdout), remainingSettings);
  assert.doesNotMatch(stdout, /production-token/);
});

for (const [title, platform, settings, reason] of [
  ["an unknown platform", "andriod", {}, /platforms web, android, ios/],
  ["a misspelt setting", "web", { EXPO_PUBLIC_WEB_ADRESS: "https://shop.example" }, /EXPO_PUBLIC_WEB_ADRESS/],
] as const)
  test(`the last line of a build with ${title} says why it fails`, () => {
    const env = { NODE_ENV: "production" as const, EXPO_NO_DOTENV: "1", ...settings };
    const script = join(import.meta.dirname, "build.ts");
    const { status, stderr } = spawnSync(process.execPath, [script, platform], { env, encoding: "utf8" });
    assert.equal(status, 1);
    assert.match(stderr.trim().split("\n").at(-1) ?? "", reason);
  });
