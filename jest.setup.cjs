// Node knows what the phones' engine doesn't: what uses it must fail here too.
for (const [owner, name] of [
  [Array.prototype, "toSorted"],
  [Array, "fromAsync"],
]) {
  delete owner[name];
}
jest.mock("react-native-safe-area-context", () => require("react-native-safe-area-context/jest/mock").default);
// React asks for the time at every step: a mock would keep each question for as long as a file's tests run.
performance.now = () => Date.now();
// Without its native part the key-value storage keeps its values in memory.
jest.mock("react-native-nitro-modules", () => ({ NitroModules: {} }));
// React Native loads each of its parts when that is first drawn, and the very first time compiles it, which can take as
// long as a whole test may. So it comes before them.
jest.mock("@testing-library/react-native", () => {
  const { ActivityIndicator, FlatList, Image, Modal, Pressable, ScrollView, TextInput } = require("react-native");
  void [ActivityIndicator, FlatList, Image, Modal, Pressable, ScrollView, TextInput];
  return jest.requireActual("@testing-library/react-native");
});
