import { useId } from "react";

/**
 * Ties a field to what is wrong with it, so that a screen reader says both together. The form leads to the first wrong
 * field: only what changes at a field that has the focus already needs to be said by itself (`isLive`).
 */
export function useFieldError(text: string | undefined, isLive = false) {
  const id = useId();
  return {
    /** For the control. Phones know no more than a hint. An empty text marks the field without words. */
    invalidProps:
      text === undefined
        ? undefined
        : { "aria-invalid": true, "aria-describedby": text ? id : undefined, accessibilityHint: text },
    /** For its `FieldError`. */
    errorProps: { id, text, isLive },
  };
}

export type InvalidFieldProps = ReturnType<typeof useFieldError>["invalidProps"];
