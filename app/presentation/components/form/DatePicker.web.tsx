import { type CSSProperties, type KeyboardEvent, useEffect, useRef, useState } from "react";
import { focus } from "../../../platform/focus";
import type { DatePicker as Contract } from "./DatePicker";

/** The input covers the field that opens the picker, but is visible only while the shopper types a date. */
const visibleInputStyle: CSSProperties = {
  position: "absolute",
  inset: 0,
  padding: "0 10px",
  border: 0,
  font: "14px Poppins-Regular, sans-serif",
};
const hiddenInputStyle: CSSProperties = { ...visibleInputStyle, opacity: 0, pointerEvents: "none" };

/** Prevents a half-typed year such as 19 from being accepted as a valid date. */
const DEFAULT_EARLIEST_DATE = "1900-01-01";

export const DatePicker: typeof Contract = (props) => {
  const {
    isOpen,
    mode = "date",
    value = "",
    earliest = DEFAULT_EARLIEST_DATE,
    latest,
    minuteInterval = 1,
    texts,
  } = props;
  const input = useRef<HTMLInputElement>(null);
  const opener = useRef<HTMLElement>(null);
  const [isTyping, setTyping] = useState(false);
  const isDate = mode === "date";

  const resetInputValue = () => {
    if (input.current) input.current.value = value;
  };
  useEffect(resetInputValue, [value]);

  useEffect(() => {
    if (!isOpen) return;
    opener.current = document.activeElement as HTMLElement;
    // Shoppers who use the Tab key type the date. For all others, the browser shows its calendar.
    const isTabKeyInUse = focus.isTabKeyInUse();
    setTyping(isTabKeyInUse);
    input.current?.focus();
    if (isTabKeyInUse) return;
    // Browsers from before 2022 lack `showPicker`. On iPhones, the focus already opens the picker. On Android, a click does.
    if ("showPicker" in HTMLInputElement.prototype) input.current?.showPicker();
    else input.current?.click();
  }, [isOpen]);

  // A typed date is picked when the input loses the focus. So the keys below only move the focus, and Escape restores the
  // old date before that.
  const handleBlur = () => {
    const typedValue = isTyping && input.current?.validity.valid && input.current.value;
    if (typedValue) props.onPick(typedValue);
    else if (isOpen) props.onDismiss();
    setTyping(false);
    resetInputValue();
  };
  const handleKeyDown = (event: KeyboardEvent<HTMLInputElement>) => {
    const focusOpener = () => opener.current?.focus();
    switch (event.key) {
      case "Escape":
        resetInputValue();
        focusOpener();
        event.preventDefault();
        break;
      case "Enter":
        if (event.currentTarget.reportValidity()) focusOpener();
        // Prevents the same key press from also activating the opener.
        event.preventDefault();
        break;
      case "Tab":
        // Move the focus from the hidden input to the opener, so that the Tab key continues from there.
        if (!isTyping) focusOpener();
        break;
      default:
        setTyping(true);
    }
  };

  return (
    <input
      ref={input}
      type={mode}
      tabIndex={isTyping ? 0 : -1}
      aria-hidden={!isOpen && !isTyping}
      aria-label={texts.name}
      style={isTyping ? visibleInputStyle : hiddenInputStyle}
      min={isDate ? earliest : undefined}
      max={isDate ? latest : undefined}
      // The browser's list offers times in steps of `minuteInterval`, but the shopper can type any time.
      step={isDate || isTyping ? "any" : minuteInterval * 60}
      onChange={({ target }) => {
        // A typed date may still be incomplete, so `handleBlur` calls `onPick` later.
        if (!isTyping && target.value) props.onPick(target.value);
      }}
      onKeyDown={handleKeyDown}
      onBlur={handleBlur}
    />
  );
};
