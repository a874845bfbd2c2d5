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
  // A busy machine takes longer than the usual five seconds.
  testTimeout: 30_000,
  testPathIgnorePatterns: ["/node_modules/", "/dist/", "<rootDir>/backend/", "<rootDir>/journeys/"],
};
