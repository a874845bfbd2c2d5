import { MemoryGateway } from "../gateway/MemoryGateway";
import { AppsflyerGateway } from "./AppsflyerGateway";
import { GTMGateway } from "./GTMGateway";

type SignInMethod = "User" | "Facebook" | "Google" | "Apple";

export type SignInAttempt = { method?: SignInMethod; userName?: string };

export function saveSignInAttempt(method: SignInMethod, userName = ""): void {
  const isSocialSignIn = method !== "User";
  // `APIGateWay` needs this value to hide some errors after a social sign-in.
  MemoryGateway.set("login_type", isSocialSignIn);
  MemoryGateway.set("last_sign_in", { method, userName });
}

/** Returns an empty record if the member was already signed in at app launch. */
export const getLastSignInAttempt = (): SignInAttempt => MemoryGateway.get("last_sign_in") ?? {};

const signInEvents = {
  login_page: ["login", "access_login_page", "Login Page", "Login Screen"],
  registration_page: ["registration", "access_registration_page", "Registration Page", "Register Screen"],
  registration_process: ["registration", "progressing_registration", "Registration Process", "Register Screen"],
  verification_process: ["registration", "verified_registration", "Verification Process", "Register Screen"],
  login: ["login", "logging_in", "Login", "Login Screen"],
  failed_login: ["login", "failed_login", "Failed Login", "Login Screen"],
  guest_login_page: ["login", "access_guest_login", "Guest Login Page", "Checkout Screen"],
  guest_login: ["login", "guest_logging_in", "Guest Login", "Checkout Screen"],
} satisfies Record<string, [category: string, action: string, label: string, screen: string]>;

export function reportSignInEvent(event: keyof typeof signInEvents): void {
  const [category, action, label, screen] = signInEvents[event];
  GTMGateway.sendNonEnhanceEcommItemEvent({ category, action, label, screen, eventName: event });
}

export function reportSignInSuccess(): void {
  reportSignInEvent("login");
  AppsflyerGateway.sendLoginEvent();
}
