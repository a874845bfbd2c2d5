import { type ReactNode, useCallback, useEffect, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { GAEventAction, GAEventCategory } from "../../../config/analyticsConstants";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { CartHelper, type CartRecord } from "../../../domain/cart/CartHelper";
import type { Coupon } from "../../../domain/cart/Coupon";
import {
  addTypedVoucher,
  applyVoucherChoice,
  includesVoucherCode,
  isVoucherBlocked,
  listVouchersAppliedFirst,
  toggleVoucher,
  type VoucherChoice,
} from "../../../domain/cart/voucherChoice";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { getCartSuggestionCoupons, selectGetCartSuggestionCoupons } from "../../../state/coupon";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import type { Picture } from "../../../theme/Drawing";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../base/BlackButton";
import { Heading } from "../base/Heading";
import { ImageRenderer } from "../base/ImageRenderer";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable, type TouchableProps } from "../base/Touchable";
import { useScrollAnchor } from "../base/useScrollAnchor";
import { getWindowHeight } from "../base/windowSize";
import { BottomSheet } from "../feedback/BottomSheet";
import { ErrorView } from "../feedback/ErrorView";
import { Loading } from "../feedback/Loading";
import { BaseTextInput } from "../form/BaseTextInput";
import { FieldError } from "../form/FieldError";
import { useFieldErrorProps } from "../form/useFieldError";

type Props = {
  cart?: CartRecord | null;
  errorMessage: string;
  onErrorMessage: (message: string) => void;
  isBusy: boolean;
  onApply: (choice: VoucherChoice) => void;
  onRemove: () => void;
  onClose: () => void;
};

export function VoucherSheet(props: Props) {
  const { cart, errorMessage, onErrorMessage, isBusy, onApply, onRemove, onClose } = props;
  const appliedCodes = new CartHelper(cart).appliedCoupons;
  const dispatch = useAppDispatch();
  const offersState = useAppSelector(selectGetCartSuggestionCoupons);
  const offers = listVouchersAppliedFirst(offersState.data, appliedCodes);
  const loadOffers = useCallback(() => void dispatch(getCartSuggestionCoupons()), [dispatch]);
  // The vouchers that were loaded with the cart can be outdated, so load them again when the sheet opens.
  useEffect(loadOffers, [loadOffers]);
  // `undefined` until the shopper ticks or unticks a voucher. Until then, the vouchers of the cart are ticked.
  const [choice, setChoice] = useState<VoucherChoice>();
  const chosenCodes = choice ? applyVoucherChoice(appliedCodes, choice) : appliedCodes;
  const hasOffers = offers.length > 0;
  const hasChosenCodes = chosenCodes.length > 0;
  const [text, setText] = useState("");
  // Copied codes often end with a space.
  const typedCode = text.trim();
  const { invalidProps, errorProps } = useFieldErrorProps(errorMessage || undefined);

  const apply = (codes: readonly string[]) => {
    GTMGateway.sendNonEnhanceEcommItemEvent({
      category: GAEventCategory.CartPage,
      action: GAEventAction.AppliedCoupon,
      label: codes.join(","),
      screen: "Cart Screen",
    });
    onApply({ chosen: codes, previouslyApplied: appliedCodes });
  };
  const applyTypedCode = () => {
    const codes = addTypedVoucher(typedCode, offers, chosenCodes);
    if (codes) apply(codes);
    else onErrorMessage(getString("voucherNotCombined"));
  };

  return (
    <BottomSheet title={getString("promo").toUpperCase()} onClose={onClose}>
      <View style={styles.codeEntry}>
        <BaseTextInput
          {...invalidProps}
          accessibilityLabel={getString("enterPromoCode")}
          placeholder={getString("enterPromoCode")}
          autoCapitalize="characters"
          autoCorrect={false}
          // Not `value`: on iPhones, the sheet renders late, and each typed letter would disappear until then.
          defaultValue={text}
          style={styles.input}
          onChangeText={(newText) => {
            setText(newText);
            if (newText === "") onErrorMessage("");
          }}
          submitBehavior="submit"
          onSubmitEditing={() => typedCode && applyTypedCode()}
        />
        <BlackButton
          title={getString("apply")}
          height={44}
          borderRadius={22}
          style={styles.apply}
          disabled={typedCode === ""}
          onPress={applyTypedCode}
        />
      </View>
      <View style={styles.error}>
        <FieldError {...errorProps} isLive />
      </View>
      <VoucherList
        offers={offers}
        chosenCodes={chosenCodes}
        onToggle={(offer) =>
          setChoice({ chosen: toggleVoucher(offer, chosenCodes, appliedCodes), previouslyApplied: appliedCodes })
        }
      >
        {!hasOffers && !offersState.isFetching && (
          <NoVouchers hasFailed={Boolean(offersState.error)} onRetry={loadOffers} />
        )}
      </VoucherList>
      <BlackButton
        title={getString(hasChosenCodes ? "usePromo" : "withoutPromo")}
        height={44}
        borderRadius={20}
        marginHorizontal={16}
        onPress={() => (hasChosenCodes ? apply(chosenCodes) : onRemove())}
      />
      <View style={styles.bottomSpace} />
      <Loading notFull loading={isBusy || (offersState.isFetching && !hasOffers)} />
    </BottomSheet>
  );
}

type ListProps = {
  offers: readonly Coupon[];
  chosenCodes: readonly string[];
  onToggle: (offer: Coupon) => void;
  children: ReactNode;
};

function VoucherList({ offers, chosenCodes, onToggle, children }: ListProps) {
  // After a tap, cards of other vouchers can grow, because they explain why the voucher is unavailable. The tapped card
  // must stay where it is.
  const { scrollViewProps, keepRowInPlace } = useScrollAnchor();
  return (
    <ScrollView
      {...scrollViewProps}
      keyboardShouldPersistTaps="handled"
      style={styles.list}
      contentContainerStyle={styles.content}
    >
      {offers.length > 0 && (
        <Heading fontSize={appDimension.Font.Small} fontWeight="700">
          {getString("selectVoucher")}
        </Heading>
      )}
      {offers.map((offer) => (
        <Voucher
          key={offer.code}
          offer={offer}
          isChosen={includesVoucherCode(chosenCodes, offer.code)}
          isIncompatible={isVoucherBlocked(offer, offers, chosenCodes)}
          onPress={(event) => {
            keepRowInPlace(event);
            onToggle(offer);
          }}
        />
      ))}
      {children}
    </ScrollView>
  );
}

const NoVouchers = ({ hasFailed, onRetry }: { hasFailed: boolean; onRetry: () => void }) =>
  hasFailed ? (
    <ErrorView onRetry={onRetry} />
  ) : (
    <View style={styles.empty}>
      <appImage.Icons.EmptyCoupon />
      <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="600">
        {getString("noVouchers")}
      </TextPrimary>
    </View>
  );

type VoucherProps = { offer: Coupon; isChosen: boolean; isIncompatible: boolean; onPress: TouchableProps["onPress"] };

const Voucher = ({ offer, isChosen, isIncompatible, onPress }: VoucherProps) => (
  <Touchable
    accessibilityRole="checkbox"
    aria-checked={isChosen}
    disabled={isIncompatible}
    style={[styles.voucher, isChosen && styles.chosen, isIncompatible && styles.incompatible]}
    onPress={onPress}
  >
    <View style={styles.texts}>
      <TextPrimary fontWeight="600">{offer.title || offer.code}</TextPrimary>
      {Boolean(offer.description) && <Note icon={appImage.Icons.Commerce} text={offer.description} />}
      {isIncompatible && <Note icon={appImage.Icons.InfoCart} text={getString("voucherError")} />}
    </View>
    {isChosen && <appImage.Icons.VoucherCheckIconSVG />}
  </Touchable>
);

const Note = ({ icon, text }: { icon: Picture; text?: string }) => (
  <View style={styles.note}>
    <ImageRenderer source={icon} />
    <TextPrimary color={appColor.Hex.Hex717272} style={styles.noteText}>
      {text}
    </TextPrimary>
  </View>
);

const styles = StyleSheet.create({
  codeEntry: { flexDirection: "row", flexWrap: "wrap", gap: 8, paddingHorizontal: 16 },
  input: {
    flexGrow: 1,
    flexBasis: 140,
    minWidth: 0,
    height: 44,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: appColor.Black,
  },
  apply: { minWidth: 92, paddingHorizontal: 12 },
  error: { minHeight: 24, paddingHorizontal: 24 },
  list: { height: getWindowHeight() * 0.45 },
  content: { padding: 16, gap: 12 },
  empty: { alignItems: "center", gap: 12, marginTop: 16 },
  voucher: {
    flexDirection: "row",
    alignItems: "center",
    padding: 16,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: appColor.Hex.HexD4D5D9,
  },
  chosen: { borderWidth: 2, borderColor: appColor.Hex.Hex11B443 },
  incompatible: { opacity: 0.5 },
  texts: { flex: 1, gap: 4 },
  note: { flexDirection: "row", gap: 8 },
  noteText: { flex: 1 },
  bottomSpace: { height: 16 },
});
