const PhoneEnvironment = require("jest-expo/src/preset/nativeEnvironment");

// At the end, Jest waits half a second for its workers. Exit at once, because Node would first free the memory of all
// tests, which takes longer.
if (process.connected) process.on("exit", () => process.exit());

module.exports = PhoneEnvironment;
