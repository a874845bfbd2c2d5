import type { showSystemAlert as contract } from "./showSystemAlert";

export const showSystemAlert: typeof contract = (message) => window.alert(message);
