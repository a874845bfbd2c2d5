import dayjs from "dayjs";
import "dayjs/locale/id.js";
import customParseFormat from "dayjs/plugin/customParseFormat.js";
import utc from "dayjs/plugin/utc.js";

dayjs.extend(utc);
dayjs.extend(customParseFormat);
dayjs.locale("id");

/** The date library as the whole application uses it: Indonesian names, UTC, and reading by a pattern. */
export { dayjs };
