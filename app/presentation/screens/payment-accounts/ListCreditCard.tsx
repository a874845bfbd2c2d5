import { useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { getCardStore, selectGetCardStore } from "../../../state/cardStore";
import { appColor } from "../../../theme/appColor";
import { EmptyView } from "../../components/feedback/EmptyView";
import { ErrorView } from "../../components/feedback/ErrorView";
import { Loading } from "../../components/feedback/Loading";
import { CardDeletionDialog } from "./CardDeletionDialog";
import { CreditCardView } from "./CreditCardView";
import { useCardDeletion } from "./useCardDeletion";

export function ListCreditCard() {
  const dispatch = useAppDispatch();
  const { data: cards = [], isFetching, error } = useAppSelector(selectGetCardStore);
  const deletion = useCardDeletion();
  useEffect(() => void dispatch(getCardStore()), [dispatch]);

  if (cards.length === 0) {
    if (isFetching) return <Loading notFull loading />;
    return error ? <ErrorView onRetry={() => dispatch(getCardStore())} /> : <EmptyView />;
  }
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.cards}>
        {cards.map((card) => (
          <CreditCardView key={card.entity_id} card={card} onPressDeleteItem={deletion.openConfirmation} />
        ))}
      </ScrollView>
      <CardDeletionDialog deletion={deletion} />
      <Loading loading={deletion.isBusy} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  cards: { gap: 16, padding: 16 },
});
