// The JavaScript engine of phones lacks these functions, so tests must fail if the code uses them.
for (const [owner, name] of [
  [Array.prototype, "toSorted"],
  [Array, "fromAsync"],
]) {
  delete owner[name];
}
jest.mock("react-native-safe-area-context", () => require("react-native-safe-area-context/jest/mock").default);
// React calls this function so often that the recorded calls of a mock would fill the memory.
performance.now = () => Date.now();
// Without its native module, the key-value storage keeps its values in memory.
jest.mock("react-native-nitro-modules", () => ({ NitroModules: {} }));
// React Native loads each component when it is first used. Compiling it can take longer than a test's timeout, so all
// components are loaded before the first test.
jest.mock("@testing-library/react-native", () => {
  const { ActivityIndicator, FlatList, Image, Modal, Pressable, ScrollView, TextInput } = require("react-native");
  void [ActivityIndicator, FlatList, Image, Modal, Pressable, ScrollView, TextInput];
  return jest.requireActual("@testing-library/react-native");
});
