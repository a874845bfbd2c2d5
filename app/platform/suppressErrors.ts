/**
 * Wraps a service that the shop doesn't depend on, such as analytics. If a function of the service throws or rejects,
 * the error is only logged, and the function returns `undefined`.
 */
export const suppressErrors = <Service extends object>(service: Service): Service =>
  Object.fromEntries(
    Object.entries(service).map(([name, property]) => [name, suppressErrorsOfProperty(property)]),
  ) as Service;

function suppressErrorsOfProperty(property: unknown): unknown {
  if (typeof property === "object" && property !== null) return suppressErrors(property);
  if (typeof property !== "function") return property;
  return (...args: unknown[]) => {
    try {
      const result = property(...args);
      return result instanceof Promise ? result.catch(logWarning) : result;
    } catch (error) {
      return logWarning(error);
    }
  };
}

const logWarning = (error: unknown): void => console.warn(error);
