jest.mock("react-native-safe-area-context", () => require("react-native-safe-area-context/jest/mock").default);
// Without its native part the key-value storage keeps its values in memory.
jest.mock("react-native-nitro-modules", () => ({ NitroModules: {} }));
