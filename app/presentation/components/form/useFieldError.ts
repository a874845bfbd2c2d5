import { useId } from "react";

/**
 * Connects a field with its error message, so that screen readers announce both together. An empty `text` marks the
 * field as invalid without a message. Set `isLive` while the field has the focus, so that screen readers announce a new
 * error at once.
 */
export function useFieldErrorProps(text: string | undefined, isLive = false) {
  const id = useId();
  const invalidProps = { "aria-invalid": true, "aria-describedby": text ? id : undefined, accessibilityHint: text };
  return {
    /** Props of the form control. Phones only support `accessibilityHint`. */
    invalidProps: text === undefined ? undefined : invalidProps,
    errorProps: { id, text, isLive },
  };
}

export type InvalidFieldProps = ReturnType<typeof useFieldErrorProps>["invalidProps"];
