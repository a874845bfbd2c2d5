import { AppState } from "react-native";

export const appState = {
  get current(): string {
    return AppState.currentState ?? "active";
  },
  onChange(listener: (state: string) => void): () => void {
    const subscription = AppState.addEventListener("change", listener);
    return () => subscription.remove();
  },
};
