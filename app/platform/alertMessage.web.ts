import type { alertMessage as contract } from "./alertMessage";

export const alertMessage: typeof contract = (message) => window.alert(message);
