/**
 * Puts a placeholder text where a report would otherwise carry undefined, null, an empty text or
 * an object without keys.
 */
export const NOT_AVAILABLE = "Not Available";

/** Reports must not contain empty values. */
export function getValue<Value>(value: Value): Value | typeof NOT_AVAILABLE {
  // 0 and false are real values and pass unchanged.
  const isEmpty = value === undefined || value === null || value === "" || isEmptyRecord(value);
  return isEmpty ? NOT_AVAILABLE : value;
}

/**
 * An empty array has no keys either, so it counts as empty too.
 */
const isEmptyRecord = (value: unknown) => typeof value === "object" && Object.keys(value ?? {}).length === 0;
