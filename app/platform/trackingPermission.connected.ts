import { requestTrackingPermissionsAsync } from "expo-tracking-transparency";
import { appState } from "./appState";

export async function requestTrackingPermission(): Promise<string> {
  await waitUntilActive();
  const { granted, status } = await requestTrackingPermissionsAsync();
  return granted ? "authorized" : status;
}

/** iOS ignores questions about tracking until the application is active, a moment after the app launch. */
function waitUntilActive(): Promise<void> {
  if (appState.current === "active") return Promise.resolve();
  return new Promise((resolve) => {
    const stopListening = appState.onChange((state) => {
      if (state !== "active") return;
      stopListening();
      resolve();
    });
  });
}
