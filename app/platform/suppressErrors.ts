/**
 * Wraps a service that the shop doesn't depend on, such as analytics. If a function of the service throws or rejects,
 * the error is only logged, and the function returns `undefined`.
 */
export const suppressErrors = <Service extends object>(service: Service): Service =>
  Object.fromEntries(
    Object.entries(service).map(([name, member]) => [name, suppressErrorsOfMember(member)]),
  ) as Service;

function suppressErrorsOfMember(member: unknown): unknown {
  if (typeof member === "function") {
    return (...args: unknown[]) => {
      try {
        const result = member(...args);
        return result instanceof Promise ? result.catch(logWarning) : result;
      } catch (error) {
        return logWarning(error);
      }
    };
  }
  return typeof member === "object" && member !== null ? suppressErrors(member) : member;
}

const logWarning = (error: unknown): void => console.warn(error);
