import { useId } from "react";

/**
 * Connects a field with its error message, so that screen readers announce both together. `isLive` announces new errors
 * at once, which is only needed while the field has the focus. Otherwise the form focuses the field anyway.
 */
export function useFieldError(text: string | undefined, isLive = false) {
  const id = useId();
  const describedBy = text ? id : undefined;
  return {
    /** For the control. Phones only support the hint. An empty string marks the field as invalid without a message. */
    invalidProps:
      text === undefined
        ? undefined
        : { "aria-invalid": true, "aria-describedby": describedBy, accessibilityHint: text },
    /** For the `FieldError` below the control. */
    errorProps: { id, text, isLive },
  };
}

export type InvalidFieldProps = ReturnType<typeof useFieldError>["invalidProps"];
