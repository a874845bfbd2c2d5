import type { AxiosAdapter } from "axios";

/** Phones can send requests to any website, so axios uses its own adapter there. */
export const scriptAdapter: AxiosAdapter | undefined = undefined;
