import { Alert } from "react-native";
import type { showSystemAlert as contract } from "./showSystemAlert";

export const showSystemAlert: typeof contract = (message) => Alert.alert(message);
