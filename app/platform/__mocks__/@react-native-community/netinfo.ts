// The real package waits for its native module, which is missing in tests.

const connected = { type: "other", isConnected: true, isInternetReachable: true, details: {} };

export const NetInfoStateType = { wifi: "wifi" };

const NetInfo = {
  fetch: async () => connected,
  addEventListener(report: (state: typeof connected) => void) {
    report(connected);
    return () => {};
  },
};

export default NetInfo;
