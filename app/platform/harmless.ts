/**
 * A service without which the shop works as well: whatever one of its calls throws or rejects ends here, and is
 * answered with nothing.
 */
export const harmless = <Service extends object>(service: Service): Service =>
  Object.fromEntries(Object.entries(service).map(([name, member]) => [name, guarded(member)])) as Service;

function guarded(member: unknown): unknown {
  if (typeof member === "function") {
    return (...args: unknown[]) => {
      try {
        const answer = member(...args);
        return answer instanceof Promise ? answer.catch(note) : answer;
      } catch (error) {
        return note(error);
      }
    };
  }
  return typeof member === "object" && member !== null ? harmless(member) : member;
}

const note = (error: unknown): void => console.warn(error);
