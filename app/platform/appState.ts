import { AppState } from "react-native";

/** The state is "active" while the application or its browser tab is visible, otherwise "inactive" or "background". */
export const appState = {
  get current(): string {
    return AppState.currentState ?? "active";
  },
  onChange(listener: (state: string) => void): () => void {
    const subscription = AppState.addEventListener("change", listener);
    return () => subscription.remove();
  },
};
