import { type CSSProperties, type KeyboardEvent, useEffect, useRef, useState } from "react";
import type { DatePicker as Contract } from "./DatePicker";
import { focus } from "./focus";

/** Lies over the field that opens it. It is seen only while the shopper types, and else lends the browser's calendar. */
const visibleInputStyle: CSSProperties = {
  position: "absolute",
  inset: 0,
  padding: "0 10px",
  border: 0,
  font: "14px Poppins-Regular, sans-serif",
};
const hiddenInputStyle: CSSProperties = { ...visibleInputStyle, opacity: 0, pointerEvents: "none" };

/** A year of which only the first digits stand there would be an early one. */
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
  /** What is typed counts once the shopper leaves: until then it is half a date. */
  const [isTyping, setTyping] = useState(false);
  const isDay = mode === "date";

  const resetInputValue = () => {
    if (input.current) input.current.value = value;
  };
  useEffect(resetInputValue, [value]);

  useEffect(() => {
    if (!isOpen) return;
    opener.current = document.activeElement as HTMLElement;
    setTyping(focus.isMovedByTabKey());
    input.current?.focus();
    if (!focus.isMovedByTabKey()) input.current?.showPicker();
  }, [isOpen]);

  const handleBlur = () => {
    const typed = isTyping && input.current?.validity.valid && input.current.value;
    if (typed) props.onPick(typed);
    else if (isOpen) props.onDismiss();
    setTyping(false);
    resetInputValue();
  };
  const handleKeyDown = (event: KeyboardEvent<HTMLInputElement>) => {
    const { key, currentTarget } = event;
    if (key === "Escape") resetInputValue();
    if (key === "Escape" || (key === "Enter" && currentTarget.reportValidity())) opener.current?.focus();
    // The same key would press the field that has the focus now.
    if (key === "Escape" || key === "Enter") event.preventDefault();
    else if (key !== "Tab") setTyping(true);
    // The way on begins at what can be seen.
    else if (!isTyping) opener.current?.focus();
  };

  return (
    <input
      ref={input}
      type={mode}
      tabIndex={isTyping ? 0 : -1}
      aria-hidden={!isOpen && !isTyping}
      aria-label={texts.name}
      style={isTyping ? visibleInputStyle : hiddenInputStyle}
      min={isDay ? earliest : undefined}
      max={isDay ? latest : undefined}
      // Any minute can be typed.
      step={isDay || isTyping ? "any" : minuteInterval * 60}
      onChange={({ target }) => {
        // A cleared field has no day.
        if (!isTyping && target.value) props.onPick(target.value);
      }}
      onKeyDown={handleKeyDown}
      onBlur={handleBlur}
    />
  );
};
