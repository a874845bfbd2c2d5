import { useEffect, useEffectEvent, useRef, useState } from "react";
import { type Control, useForm, useWatch } from "react-hook-form";
import { AccessibilityInfo, type HostInstance, Keyboard, Platform } from "react-native";
import { useLatestRef } from "../../../data/useLatestRef";
import { getString } from "../../../theme/getString";
import { scrollErrorMessageIntoView, scrollIntoView } from "../base/scrollIntoView";

// biome-ignore lint/suspicious/noExplicitAny: a narrower type wouldn't accept records that are declared as interfaces.
export type FormValues = Record<string, any>;

type Options<Values extends FormValues> = {
  /**
   * The initial values, in the order of the fields on the screen. The Enter key moves the focus in this order, and the
   * first invalid field gets the focus.
   */
  values: Values;
  /**
   * Each check returns an error message, or `undefined` if the value is valid. With an empty message, the field only
   * looks invalid. Empty fields aren't checked.
   */
  checks?: { [Name in keyof Values]?: (value: Values[Name], values: Values) => string | undefined };
  /** Fields that can be empty, or that aren't on the screen at the moment. */
  optional?: readonly (keyof Values & string)[];
  send: (values: Values) => unknown;
  isBusy?: boolean;
};

export type FocusableField = { focus: () => void; clear?: () => void };

export type ShopForm<Values extends FormValues> = {
  isBusy: boolean;
  /**
   * Sends the form if all fields are valid, otherwise focuses the first invalid field. Ignored while the form is being
   * sent.
   */
  submit: () => void;
  /** Shows an error message of the back end below a field, and focuses the field. */
  setFieldError: (name: keyof Values & string, message: string) => void;
  getValues: () => Values;
  setValue: <Name extends keyof Values & string>(name: Name, value: Values[Name]) => void;
  reset: (values?: Values) => void;
  /** Only for the field components and the submit button. */
  internals: {
    control: Control;
    focusableFields: Map<string, FocusableField>;
    isFilled: (values: FormValues) => boolean;
    isLastField: (name: string) => boolean;
    focusNextOrSubmit: (name: string) => void;
    recheckOtherInvalidFields: (changedName: string) => void;
    clearError: (name: string) => void;
  };
};

/** The type of errors that the form itself has found. Errors of the back end have another type. */
const CHECK_ERROR = "check";

/**
 * While the keyboard of an iPhone is open, Safari can move the top of the page out of sight, where alerts appear. Without
 * a touch screen, the field keeps the focus, so that the shopper can correct a rejected value at once.
 */
const closesKeyboardOnSubmit = Platform.OS === "web" && matchMedia("(pointer: coarse)").matches;

const isEmptyFieldValue = (value: unknown): boolean => {
  if (typeof value === "string") return value.trim() === "";
  const isPhoneNumber = typeof value === "object" && value !== null && "number" in value;
  if (isPhoneNumber) return value.number === "";
  return value === undefined || value === null;
};

export function useShopForm<Values extends FormValues>(options: Options<Values>): ShopForm<Values> {
  const latestOptions = useLatestRef(options);
  const [names] = useState(() => Object.keys(options.values));
  const [focusableFields] = useState(() => new Map<string, FocusableField>());
  const isSubmitting = useRef(false);

  const isMissing = (name: string, values: FormValues) =>
    isEmptyFieldValue(values[name]) && !latestOptions.current.optional?.includes(name);
  const getErrorMessage = (name: string, values: FormValues) => {
    if (isMissing(name, values)) return getString("errDontExist");
    if (isEmptyFieldValue(values[name])) return undefined;
    return latestOptions.current.checks?.[name]?.(values[name], values as Values);
  };

  const { control, formState, ...form } = useForm<FormValues>({
    defaultValues: options.values,
    shouldFocusError: false,
    resolver: (values) => {
      const results = names.map((name) => ({ name, message: getErrorMessage(name, values) }));
      const invalidFields = results.filter(({ message }) => message !== undefined);
      if (invalidFields.length === 0) return { values, errors: {} };
      const errors = invalidFields.map(({ name, message }) => [name, { type: CHECK_ERROR, message }]);
      return { values: {}, errors: Object.fromEntries(errors) };
    },
  });

  const focusField = (name: string) => {
    const field = focusableFields.get(name);
    // The shopper can't correct an invalid field that isn't on the screen. So throw an error during development.
    if (__DEV__ && !field) throw new Error(`The form field "${name}" isn't on the screen, or it has no ref.`);
    if (!field) return;
    const isTextInput = Boolean(field.clear);
    if (!isTextInput) Keyboard.dismiss();
    field.focus();
    if (Platform.OS === "web") return scrollErrorMessageIntoView(field as HostInstance);
    // Phones scroll to a focused text field and announce it. For other controls, do both here.
    if (isTextInput) return;
    scrollIntoView(field as HostInstance);
    AccessibilityInfo.sendAccessibilityEvent(field as HostInstance, "focus");
  };
  // The field to focus after its error message is rendered, so that screen readers announce both together. This is an
  // object, because a new object runs the effect again even for the same field.
  const [invalidField, setInvalidField] = useState<{ name: string }>();
  const focusInvalidField = useEffectEvent(focusField);
  useEffect(() => {
    if (invalidField) focusInvalidField(invalidField.name);
  }, [invalidField]);

  const hasCheckError = (name: string) => form.getFieldState(name).error?.type === CHECK_ERROR;
  const validateAndSend = form.handleSubmit((values) => {
    if (closesKeyboardOnSubmit) Keyboard.dismiss();
    return latestOptions.current.send(values as Values);
  });
  const submit = () => {
    if (isSubmitting.current || latestOptions.current.isBusy) return;
    isSubmitting.current = true;
    void validateAndSend().finally(() => {
      isSubmitting.current = false;
      const firstInvalidName = names.find(hasCheckError);
      if (firstInvalidName) setInvalidField({ name: firstInvalidName });
    });
  };

  return {
    isBusy: Boolean(options.isBusy) || formState.isSubmitting,
    submit,
    setFieldError: (name, message) => {
      form.setError(name, { type: "rejected", message });
      setInvalidField({ name });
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
        const laterNames = names.slice(names.indexOf(name) + 1);
        const nextName = laterNames.find((laterName) => focusableFields.has(laterName));
        if (nextName) focusField(nextName);
        else submit();
      },
      // For example, a repeated password can become valid when the first password changes.
      recheckOtherInvalidFields: (changedName) => {
        const invalidNames = names.filter((name) => name !== changedName && hasCheckError(name));
        if (invalidNames.length > 0) form.trigger(invalidNames);
      },
      clearError: (name) => form.clearErrors(name),
    },
  };
}

export const useIsFormFilled = <Values extends FormValues>({ internals }: ShopForm<Values>): boolean =>
  internals.isFilled(useWatch({ control: internals.control }));
