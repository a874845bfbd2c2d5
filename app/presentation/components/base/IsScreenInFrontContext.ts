import { createContext } from "react";

/** False while another screen covers this one, or while another tab is open. */
export const IsScreenInFrontContext = createContext(true);
