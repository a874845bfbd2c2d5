import dayjs from "dayjs";
import "dayjs/locale/id.js";
import customParseFormat from "dayjs/plugin/customParseFormat.js";
import utc from "dayjs/plugin/utc.js";

dayjs.extend(utc);
dayjs.extend(customParseFormat);
dayjs.locale("id");

/** Import `dayjs` from here, so that the plugins and the Indonesian locale are loaded. */
export { dayjs };
