import { TextPrimary } from "../base/TextPrimary";

/** What is wrong with the field above, also said by a screen reader. */
export const FieldError = ({ text }: { text?: string }) =>
  text ? (
    <TextPrimary color="red" accessibilityLiveRegion="polite">
      {text}
    </TextPrimary>
  ) : null;
