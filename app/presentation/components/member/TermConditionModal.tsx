import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../base/BlackButton";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";
import { BottomSheet } from "../feedback/BottomSheet";
import { ErrorView } from "../feedback/ErrorView";
import { Loading } from "../feedback/Loading";
import { Checkbox } from "../form/Checkbox";
import type { ExchangeState } from "./usePointExchange";

export function TermConditionModal({ exchange }: { exchange: ExchangeState }) {
  const { isOpen, isBusy, isAgreed, terms, close, confirm } = exchange;
  return (
    <>
      {isOpen && (
        <BottomSheet title={getString("exchangePoint")} onClose={close}>
          <View style={styles.content}>
            <TextPrimary fontSize={appDimension.Font.Medium} style={styles.guide}>
              {getString("exchangeGuide")}
            </TextPrimary>
            <View style={styles.terms}>
              {terms.data && <Agreement exchange={exchange} />}
              {terms.error && <ErrorView onRetry={terms.reload} />}
              <Loading notFull loading={terms.isLoading} />
            </View>
            <BlackButton
              title={getString("exchangePointNow")}
              height={48}
              disabled={!isAgreed}
              ignoresStrayTaps
              onPress={confirm}
            />
          </View>
        </BottomSheet>
      )}
      <Loading blocksNavigation loading={isBusy} />
    </>
  );
}

function Agreement({ exchange: { isAgreed, setAgreed, openTerms } }: { exchange: ExchangeState }) {
  const toggleAgreement = (isTicked: boolean) => {
    setAgreed(isTicked);
    if (isTicked) openTerms();
  };
  return (
    <View style={styles.agreement}>
      <Checkbox
        label={AGREEMENT_LABEL}
        isChecked={isAgreed}
        color={isAgreed ? appColor.Black : appColor.Hex.Hex909090}
        onChange={toggleAgreement}
      />
      <Touchable accessibilityRole="link" style={styles.link} onPress={openTerms}>
        <TextPrimary color={appColor.Hex.Hex717272}>
          {`${getString("exchangeAgree")} `}
          <TextPrimary fontWeight="600" color={appColor.Hex.HexDA0300}>
            {getString("exchangeTermCondition")}
          </TextPrimary>
        </TextPrimary>
      </Touchable>
    </View>
  );
}

const AGREEMENT_LABEL = `${getString("exchangeAgree")} ${getString("exchangeTermCondition")}`;

const { Medium, Large, LargeXX } = appDimension.Spacing;

const styles = StyleSheet.create({
  content: { paddingHorizontal: Large, paddingBottom: LargeXX },
  guide: { lineHeight: 21, color: appColor.Hex.Hex535353 },
  terms: { minHeight: 44, marginVertical: Large, justifyContent: "center" },
  agreement: { flexDirection: "row", alignItems: "center", gap: Medium },
  link: { flex: 1, paddingVertical: Medium },
});
