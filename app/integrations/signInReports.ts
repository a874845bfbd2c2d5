// What analytics and marketing hear of signing in and registering.

import { MemoryGateway } from "../gateway/MemoryGateway";
import { GTMGateway } from "./GTMGateway";

export type SignInKind = "User" | "Facebook" | "Google";

type SignIn = { userName: string; kind: SignInKind };

let latest: SignIn = { userName: "", kind: "User" };

/** The marketing service is told of a sign-in once the profile has come. */
export function noteSignIn(kind: SignInKind, userName = latest.userName): void {
  latest = { userName, kind };
  // The back-end gateway reads it.
  MemoryGateway.set("login_type", kind !== "User");
}

export const latestSignIn = (): SignIn => latest;

const events = {
  login_page: ["login", "access_login_page", "Login Page", "Login Screen"],
  registration_page: ["registration", "access_registration_page", "Registration Page", "Register Screen"],
  registration_process: ["registration", "progressing_registration", "Registration Process", "Register Screen"],
  verification_process: ["registration", "verified_registration", "Verification Process", "Register Screen"],
  login: ["login", "logging_in", "Login", "Login Screen"],
  failed_login: ["login", "failed_login", "Failed Login", "Login Screen"],
} as const;

export function reportSigning(event: keyof typeof events): void {
  const [category, action, label, screen] = events[event];
  GTMGateway.sendNonEnhanceEcommItemEvent(category, action, label, screen, [], event);
}
