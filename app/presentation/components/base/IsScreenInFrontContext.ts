import { createContext } from "react";

/** False for a screen that is covered by another one or belongs to another tab. */
export const IsScreenInFrontContext = createContext(true);
