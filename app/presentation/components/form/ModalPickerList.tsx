import { type Ref, useImperativeHandle, useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { countryCode, selectCountryCode } from "../../../state/customer";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { MyFlatList } from "../base/MyFlatList";
import { TextButtonNormal } from "../base/TextButtonNormal";
import { Touchable } from "../base/Touchable";
import { ErrorView } from "../feedback/ErrorView";
import { ModalLayer } from "../feedback/ModalLayer";

export type ModalPickerHandle = { isOpenModal(): void; isCloseModal(): void };

type Props = {
  ref?: Ref<ModalPickerHandle>;
  onItemChange?: (dialCode: string, value: unknown) => void;
};

/** A sheet with all countries and their dial codes. */
export function ModalPickerList({ ref, onItemChange }: Props) {
  const [isOpen, setOpen] = useState(false);
  const dispatch = useAppDispatch();
  const { data: countries, isFetching } = useAppSelector(selectCountryCode);
  const loadCountries = () => dispatch(countryCode());
  const { bottom } = useSafeAreaInsets();
  const close = () => setOpen(false);
  useImperativeHandle(ref, () => ({
    isOpenModal() {
      setOpen(true);
      // The countries are missing if the request at app launch has failed.
      if (!countries) loadCountries();
    },
    isCloseModal: close,
  }));

  return (
    <ModalLayer name={getString("dialCode")} isOpen={isOpen} animationType="slide" onClose={close}>
      <View style={styles.backdrop}>
        <View style={[styles.sheet, { paddingBottom: bottom }]}>
          <Touchable accessibilityLabel={getString("tutup")} style={styles.close} hitSlop={12} onPress={close}>
            <appImage.Icons.CancelSVG width={20} height={20} />
          </Touchable>
          {!countries &&
            (isFetching ? <ActivityIndicator style={styles.spinner} /> : <ErrorView onRetry={loadCountries} />)}
          <MyFlatList
            data={countries}
            keyExtractor={({ code }) => String(code)}
            initNumRender={12}
            contentContainerStyle={styles.rows}
            renderItem={({ item: { dial_code = "", name = "", value } }) => (
              <TextButtonNormal
                title={`${dial_code} - ${name}`}
                height={30}
                marginTop={appDimension.Spacing.Large}
                colorButton={appColor.Transparent}
                borderColor={appColor.Transparent}
                titleSize={appDimension.Font.Medium}
                onPress={() => {
                  if (!onItemChange) return;
                  onItemChange(dial_code, value);
                  close();
                }}
              />
            )}
          />
        </View>
      </View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: "center", justifyContent: "flex-end", backgroundColor: appColor.Backdrop },
  sheet: {
    width: "100%",
    height: "50%",
    borderTopLeftRadius: 25,
    borderTopRightRadius: 25,
    backgroundColor: appColor.White,
  },
  spinner: { flex: 1 },
  close: { alignSelf: "flex-end", padding: appDimension.Spacing.Large },
  rows: { paddingHorizontal: 14, paddingBottom: appDimension.Spacing.Large },
});
