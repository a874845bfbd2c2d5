import { useCallback, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { WEB_SCREEN_SOURCE } from "../../../config/contentConstants";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import type { BlogPost } from "../../../domain/catalog/contentRecords";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { getBlogs, selectGetBlog } from "../../../state/blog";
import { appColor } from "../../../theme/appColor";
import { MyFlatList } from "../../components/base/MyFlatList";
import { EmptyView } from "../../components/feedback/EmptyView";
import { ErrorView } from "../../components/feedback/ErrorView";
import { Loading } from "../../components/feedback/Loading";
import { getPostUrl } from "./getPostUrl";
import { NewsItem } from "./NewsItem";

/** The shop's posts. The list is saved on the device, so the next visit shows it at once. */
export function NewsScreen() {
  const dispatch = useAppDispatch();
  const { data: posts = [], isFetching, error } = useAppSelector(selectGetBlog);
  const load = useCallback(() => void dispatch(getBlogs()), [dispatch]);
  useEffect(() => {
    load();
    GTMGateway.sendScreenViewEvent("NewsScreen");
  }, [load]);

  if (posts.length === 0 && error) return <ErrorView onRetry={load} />;
  return (
    <View style={styles.screen}>
      <MyFlatList
        data={posts}
        keyExtractor={(_post, index) => String(index)}
        renderItem={({ item }) => <NewsItem post={item} onOpen={openPost} />}
        initNumRender={3}
        windowSize={5}
        ListEmptyComponent={isFetching ? undefined : <EmptyView />}
        contentContainerStyle={styles.content}
      />
      <Loading notFull loading={isFetching && posts.length === 0} />
    </View>
  );
}

function openPost(post: BlogPost) {
  const url = getPostUrl(post);
  if (url) NavigationController.navigate(Routes.Web, { url, source: WEB_SCREEN_SOURCE.BLOG });
  else NavigationController.navigate(Routes.NewsDetailScreen, { itemNews: post });
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  content: { flexGrow: 1 },
});
