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
  /** The HTTP status. 200 means that there was no response, because a response with this status isn't an error. */
  status: number;
  /** The back end's error message, which screens show to the shopper. "" if there is none. */
  message: string;
  code: string | number | null;
};
