import { NOT_AVAILABLE } from "../domain/catalog/notAvailable";

export function replaceEmptyValue<Value>(value: Value): Value | typeof NOT_AVAILABLE {
  const isEmpty = value === undefined || value === null || value === "" || isEmptyRecord(value);
  return isEmpty ? NOT_AVAILABLE : value;
}

const isEmptyRecord = (value: unknown) => typeof value === "object" && Object.keys(value ?? {}).length === 0;
