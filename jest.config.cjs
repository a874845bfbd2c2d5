const preset = require("jest-expo/android/jest-preset");

const codeTransform = preset.transform["\\.[jt]sx?$"];

module.exports = {
  preset: "jest-expo/android",
  moduleFileExtensions: [...preset.moduleFileExtensions, "mjs", "cjs"],
  // Only Babel's own plugins stay as they are: any other package may hold code that Node can't run.
  transformIgnorePatterns: [
    "/node_modules/react-native-reanimated/plugin/",
    "/node_modules/@react-native/babel-preset/",
  ],
  transform: { "\\.mjs$": codeTransform },
  setupFiles: ["react-native-gesture-handler/jestSetup", "<rootDir>/jest.setup.cjs"],
  // Time passes when a test lets it: lists, page turns and reminders would otherwise come in the midst of a step.
  fakeTimers: { enableGlobally: true, doNotFake: ["setImmediate", "queueMicrotask", "nextTick"] },
  // To clear away more than this can take a worker longer at its end than jest waits.
  workerIdleMemoryLimit: "500MB",
  // A busy machine takes longer than the usual five seconds.
  testTimeout: 30_000,
  testPathIgnorePatterns: ["/node_modules/", "/dist/", "<rootDir>/backend/", "<rootDir>/journeys/"],
};
