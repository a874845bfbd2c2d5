// What analytics and marketing hear of signing in and registering.

import { MemoryGateway } from "../gateway/MemoryGateway";
import { GTMGateway } from "./GTMGateway";

export type SignInKind = "User" | "Facebook" | "Google";

/** The back-end gateway asks whether the shopper comes by a social network. */
export const noteSignIn = (kind: SignInKind): void => MemoryGateway.set("login_type", kind !== "User");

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
