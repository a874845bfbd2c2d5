import { ActivityIndicator, StyleSheet } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable, type TouchableProps } from "../base/Touchable";
import { type FormValues, type ShopForm, useIsFormFilled } from "./useShopForm";

type Props<Values extends FormValues> = {
  form: ShopForm<Values>;
  title: string;
  height?: number;
  marginTop?: number;
} & Pick<TouchableProps, "ignoresStrayTaps">;

/** Submits a form. The button looks disabled until the form is complete, but a tap still shows what is missing. */
export function SubmitButton<Values extends FormValues>(props: Props<Values>) {
  const { form, title, height = 40, marginTop = 0, ignoresStrayTaps } = props;
  const isFilled = useIsFormFilled(form);
  // Must be an inline style. In high-contrast themes, `public/index.html` only outlines buttons with an inline
  // background.
  const backgroundColor = isFilled ? appColor.Black : appColor.Hex.HEXF7F7F7;
  return (
    <Touchable
      accessibilityLabel={title}
      aria-busy={form.isBusy}
      disabled={form.isBusy}
      ignoresStrayTaps={ignoresStrayTaps}
      style={[styles.button, { minHeight: height, marginTop, backgroundColor }]}
      onPress={form.submit}
    >
      {form.isBusy ? (
        <ActivityIndicator color={isFilled ? appColor.White : appColor.Black} />
      ) : (
        <TextPrimary
          fontSize={appDimension.Font.Medium}
          fontWeight="600"
          color={isFilled ? appColor.White : appColor.Hex.Hex717272}
          textAlign="center"
        >
          {title}
        </TextPrimary>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: "center", justifyContent: "center" },
});
