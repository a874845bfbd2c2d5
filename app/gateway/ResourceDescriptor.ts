/** Which token a request carries. `None` still carries the application's own; only `Integration` carries none. */
export const AuthorizationType = {
  None: "none",
  Admin: "admin",
  Customer: "customer",
  Integration: "integration",
} as const;

export type AuthorizationType = (typeof AuthorizationType)[keyof typeof AuthorizationType];

/** Names one resource of the back end. Whoever asked for it may still change it, for instance append to the path. */
export type ResourceDescriptor = {
  Type: AuthorizationType;
  /** What follows the back end's address and "/". */
  Path: string;
};

/** What every failed request is rejected with. */
export type APIError = {
  /** 200 when no answer came at all. */
  status: number;
  /** The back end's own words, which the screens show; "" when it gave none. */
  message: string;
  code: string | number | null;
};
