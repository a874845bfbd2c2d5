import type { ErrorReason } from "./backendMessages";

/** The token of a request. `None` and `Admin` both mean the application's own token, `Integration` means no token. */
export const AuthorizationType = {
  None: "none",
  Admin: "admin",
  Customer: "customer",
  Integration: "integration",
} as const;

export type AuthorizationType = (typeof AuthorizationType)[keyof typeof AuthorizationType];

export type ResourceDescriptor = {
  Type: AuthorizationType;
  Path: string;
};

export type APIError = {
  /** The HTTP status, or 200 if there was no response. */
  status: number;
  /** The back end's message for the shopper, or "" if there is none. */
  message: string;
  /** What the message means. It has several reasons if several items or fields have problems. */
  reasons?: readonly ErrorReason[];
  code: string | number | null;
  /** The values in the message, such as `{ fieldName: "telephone" }`. A translated message can lack some of them. */
  parameters?: unknown;
};
