import { createContext } from "react";

/** False for a page that lies below another one, or in another tab. */
export const IsScreenInFrontContext = createContext(true);
