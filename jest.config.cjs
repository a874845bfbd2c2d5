const preset = require("jest-expo/android/jest-preset");

const codeTransform = preset.transform["\\.[jt]sx?$"];

// Tests expect the default settings, whatever the environment contains.
for (const name of Object.keys(process.env)) if (name.startsWith("EXPO_PUBLIC_")) delete process.env[name];

module.exports = {
  preset: "jest-expo/android",
  moduleFileExtensions: [...preset.moduleFileExtensions, "mjs", "cjs"],
  // Compile all packages except Babel's own plugins, because packages can contain code that Node can't run.
  transformIgnorePatterns: [
    "/node_modules/react-native-reanimated/plugin/",
    "/node_modules/@react-native/babel-preset/",
  ],
  transform: { "\\.mjs$": codeTransform },
  setupFiles: ["react-native-gesture-handler/jestSetup", "<rootDir>/jest.setup.cjs"],
  // Real timers would update lists, transitions and reminders in the middle of a test's step.
  fakeTimers: { enableGlobally: true, doNotFake: ["setImmediate", "queueMicrotask", "nextTick"] },
  testEnvironment: "<rootDir>/jest.environment.cjs",
  // Restart workers that use more memory, because they can take longer to exit than Jest waits.
  workerIdleMemoryLimit: "500MB",
  // On a busy machine, tests can take longer than the default of five seconds.
  testTimeout: 30_000,
  testPathIgnorePatterns: [
    "/node_modules/",
    "/dist/",
    "<rootDir>/backend/",
    "<rootDir>/journeys/",
    "<rootDir>/scripts/",
  ],
};
