import { Alert } from "react-native";
import type { alertMessage as contract } from "./alertMessage";

export const alertMessage: typeof contract = (message) => Alert.alert(message);
