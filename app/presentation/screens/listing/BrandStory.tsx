import { StyleSheet, View } from "react-native";
import { useLoad } from "../../../data/useLoad";
import { getCmsBlock } from "../../../state/cms";
import { HomeRow } from "../../components/cms/HomeRow";
import { ErrorView } from "../../components/feedback/ErrorView";
import { Loading } from "../../components/feedback/Loading";

export function BrandStory({ blockId }: { blockId: string }) {
  const { data, error, isLoading, reload } = useLoad(getCmsBlock, blockId);
  const rows = data?.children?.filter(({ children }) => children?.length) ?? [];
  return (
    <View style={styles.story}>
      {error && !isLoading && <ErrorView onRetry={reload} />}
      {rows.map((row, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows have no id.
        <HomeRow key={index} row={row} />
      ))}
      <Loading notFull loading={isLoading} />
    </View>
  );
}

const styles = StyleSheet.create({ story: { minHeight: 300, paddingBottom: 100 } });
