import { useEffect, useEffectEvent, useRef, useState } from "react";
import { type Control, useForm, useWatch } from "react-hook-form";
import { AccessibilityInfo, type HostInstance, Keyboard, Platform } from "react-native";
import { useLatest } from "../../../data/useLatest";
import { getString } from "../../../theme/getString";
import { scrollErrorMessageIntoView, scrollIntoView } from "../base/scrollIntoView";

// biome-ignore lint/suspicious/noExplicitAny: records that are declared as interfaces fit no narrower type
export type FormValues = Record<string, any>;

type Options<Values extends FormValues> = {
  /** What the fields hold at first. They stand on the screen in this order: "next" and the first wrong field go by it. */
  values: Values;
  /** What a filled field must fulfil: the text to show below it, or nothing. An empty text marks it without words. */
  checks?: { [Name in keyof Values]?: (value: Values[Name], values: Values) => string | undefined };
  /** Fields that may stay empty, or that aren't on the screen now. */
  optional?: readonly (keyof Values & string)[];
  /** Gets what passed all checks. What was typed stays in the fields, so that a failure costs nobody their words. */
  send: (values: Values) => unknown;
  /** That of `useSend`. */
  isBusy?: boolean;
};

/** Whatever can take the focus. What can be typed into can be cleared too. */
type Focusable = { focus: () => void; clear?: () => void };

export type ShopForm<Values extends FormValues> = {
  isBusy: boolean;
  /** Checks all fields and sends, once at a time. A wrong form leads to its first wrong field instead. */
  submit: () => void;
  /** Shows at a field what the back end says about it. */
  setFieldError: (name: keyof Values & string, text: string) => void;
  getValues: () => Values;
  setValue: <Name extends keyof Values & string>(name: Name, value: Values[Name]) => void;
  /** Begins anew, with these values or the first ones. */
  reset: (values?: Values) => void;
  /** For the fields and the button. */
  internals: {
    control: Control;
    focusableFields: Map<string, Focusable>;
    isFilled: (values: FormValues) => boolean;
    isLastField: (name: string) => boolean;
    focusNextOrSubmit: (name: string) => void;
    recheckInvalidFields: (except: string) => void;
    /** Forgets what is wrong with a field, until the next press. */
    clearError: (name: string) => void;
  };
};

/** Marks what the form found wrong itself, unlike what the back end refused. */
const CHECK_ERROR = "check";

const isEmpty = (value: unknown): boolean => {
  if (typeof value === "string") return value.trim() === "";
  if (typeof value === "object" && value !== null && "number" in value) return value.number === "";
  return value === undefined || value === null;
};

/** What the fields of a form hold, what is wrong with it, and its way to the back end. */
export function useShopForm<Values extends FormValues>(options: Options<Values>): ShopForm<Values> {
  const latest = useLatest(options);
  const [names] = useState(() => Object.keys(options.values));
  const [focusableFields] = useState(() => new Map<string, Focusable>());
  const isSubmitting = useRef(false);

  const isMissing = (name: string, values: FormValues) =>
    isEmpty(values[name]) && !latest.current.optional?.includes(name);
  const getErrorMessage = (name: string, values: FormValues) => {
    if (isMissing(name, values)) return getString("errDontExist");
    return isEmpty(values[name]) ? undefined : latest.current.checks?.[name]?.(values[name], values as Values);
  };

  const { control, formState, ...form } = useForm<FormValues>({
    defaultValues: options.values,
    shouldFocusError: false,
    resolver: (values) => {
      const problems = names.map((name) => ({ name, message: getErrorMessage(name, values) }));
      const wrong = problems.filter(({ message }) => message !== undefined);
      if (wrong.length === 0) return { values, errors: {} };
      return {
        values: {},
        errors: Object.fromEntries(wrong.map(({ name, message }) => [name, { type: CHECK_ERROR, message }])),
      };
    },
  });

  const focus = (name: string) => {
    const field = focusableFields.get(name);
    // A shopper could never put it right, nor learn why nothing is sent.
    if (__DEV__ && !field) throw new Error(`The form needs "${name}": the page has no such field, or none with a ref.`);
    if (!field) return;
    if (!field.clear) Keyboard.dismiss();
    field.focus();
    if (Platform.OS === "web") scrollErrorMessageIntoView(field as HostInstance);
    // Phones scroll to a text field and read it out because the keyboard opens. Other controls have no keyboard.
    else if (!field.clear) {
      scrollIntoView(field as HostInstance);
      AccessibilityInfo.sendAccessibilityEvent(field as HostInstance, "focus");
    }
  };
  // A wrong field gets the focus once it shows what is wrong, so that a screen reader says both together.
  const [wrong, leadTo] = useState<{ name: string }>();
  const lead = useEffectEvent(focus);
  useEffect(() => {
    if (wrong) lead(wrong.name);
  }, [wrong]);

  const isMarked = (name: string) => form.getFieldState(name).error?.type === CHECK_ERROR;
  const send = form.handleSubmit((values) => latest.current.send(values as Values));
  const submit = () => {
    if (isSubmitting.current || latest.current.isBusy) return;
    isSubmitting.current = true;
    void send().finally(() => {
      isSubmitting.current = false;
      const first = names.find(isMarked);
      if (first) leadTo({ name: first });
    });
  };

  return {
    isBusy: Boolean(options.isBusy) || formState.isSubmitting,
    submit,
    setFieldError: (name, message) => {
      form.setError(name, { type: "refused", message });
      leadTo({ name });
    },
    getValues: () => form.getValues() as Values,
    setValue: (name, value) => form.setValue(name, value),
    reset: (values) => form.reset(values),
    internals: {
      control,
      focusableFields,
      isFilled: (values) => !names.some((name) => isMissing(name, values)),
      isLastField: (name) => name === names.at(-1),
      focusNextOrSubmit: (name) => {
        const next = names.slice(names.indexOf(name) + 1).find((later) => focusableFields.has(later));
        if (next) focus(next);
        else submit();
      },
      // A field can be wrong because of another one: a repeated password, a number under its dial code.
      recheckInvalidFields: (except) => {
        const marked = names.filter((name) => name !== except && isMarked(name));
        if (marked.length > 0) form.trigger(marked);
      },
      clearError: (name) => form.clearErrors(name),
    },
  };
}

/** Whether everything that the form needs is filled in, which its button shows by its look. */
export const useIsFormFilled = <Values extends FormValues>({ internals }: ShopForm<Values>): boolean =>
  internals.isFilled(useWatch({ control: internals.control }));
