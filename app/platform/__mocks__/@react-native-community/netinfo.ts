// The package waits for an answer of its native part, which tests don't have.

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
