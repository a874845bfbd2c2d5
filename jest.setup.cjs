// The JavaScript engine of phones lacks these functions, so tests must fail if the code uses them.
delete Array.prototype.toSorted;
delete Array.fromAsync;

jest.mock("react-native-safe-area-context", () => require("react-native-safe-area-context/jest/mock").default);
// React calls `performance.now` so often that the calls recorded by Jest's mock would fill the memory.
performance.now = () => Date.now();
// The key-value storage keeps its values in memory if its native module is missing.
jest.mock("react-native-nitro-modules", () => ({ NitroModules: {} }));
// Load all components before the first test. React Native would compile each of them when it is first used, which can
// take longer than the timeout of a test.
jest.mock("@testing-library/react-native", () => {
  const { ActivityIndicator, FlatList, Image, Modal, Pressable, ScrollView, TextInput } = require("react-native");
  void [ActivityIndicator, FlatList, Image, Modal, Pressable, ScrollView, TextInput];
  return jest.requireActual("@testing-library/react-native");
});
