import { AppState } from "react-native";

/** "active" while the shopper sees the application, else "inactive" or "background"; in the browser its tab counts. */
export const appState = {
  get current(): string {
    return AppState.currentState ?? "active";
  },
  onChange(listener: (state: string) => void): () => void {
    const subscription = AppState.addEventListener("change", listener);
    return () => subscription.remove();
  },
};
