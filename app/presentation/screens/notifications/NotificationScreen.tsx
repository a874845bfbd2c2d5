import { useCallback, useEffect, useLayoutEffect } from "react";
import { SectionList, StyleSheet, View } from "react-native";
import { NOTIFICATION } from "../../../config/memberConstants";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { useSend } from "../../../data/useSend";
import { groupByDay } from "../../../domain/groupByDay";
import { reformatJakartaTime } from "../../../domain/jakartaTime";
import type { NotificationRecord } from "../../../domain/member/memberRecords";
import { getAppConfig } from "../../../gateway/AppConfig";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import {
  getNotification,
  markReadAllNotification,
  markReadNotificationId,
  selectGetNotification,
} from "../../../state/notification";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { Heading } from "../../components/base/Heading";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { EmptyView } from "../../components/feedback/EmptyView";
import { ErrorView } from "../../components/feedback/ErrorView";
import { Loading } from "../../components/feedback/Loading";

/** The back end sends the oldest notification first, so reverse the days and the notifications of each day. */
const groupNotificationsByDay = (notifications: readonly NotificationRecord[]) =>
  groupByDay(notifications, ({ created_at }) => created_at)
    .reverse()
    .map(({ date, data }) => ({ date, data: data.reverse() }));

export function NotificationScreen({ navigation }: ScreenProps<"NotificationScreen">) {
  const dispatch = useAppDispatch();
  const { data, error, isFetching } = useAppSelector(selectGetNotification);
  const notifications = data?.items ?? [];
  const unreadCount = notifications.filter(({ status }) => status === NOTIFICATION.Unread).length;
  const reload = useCallback(() => void dispatch(getNotification()), [dispatch]);
  useEffect(reload, [reload]);
  useLayoutEffect(() => {
    navigation.setOptions({ title: `${getString("notification").toUpperCase()} (${unreadCount})` });
  }, [navigation, unreadCount]);

  const { send: markRead } = useSend(markReadNotificationId, {
    success(isMarked, id) {
      const wasUnread = notifications.find((notification) => notification.id === id)?.status === NOTIFICATION.Unread;
      if (isMarked && wasUnread) reload();
    },
    // The notification opens anyway, so don't show an error. Reload the list to show whether it was marked as read.
    error: reload,
  });
  const { send: markAllRead } = useSend(markReadAllNotification, {
    success(areMarked) {
      if (areMarked) reload();
    },
    error({ message }) {
      DropDownHolder.showErrorAlert(message || getString("requestFailed"));
      // The notifications may have been marked although the response was lost, so reload them.
      reload();
    },
  });

  const openNotification = ({ id, link_type, link_type_value, type_status }: NotificationRecord) => {
    if (id) markRead(id);
    if (link_type !== "order" || !link_type_value) return;
    NavigationController.navigate(Routes.OrderDetail, { orderId: link_type_value, activeStatus: type_status });
  };

  if (error && !data) return <ErrorView onRetry={reload} />;
  return (
    <View style={styles.screen}>
      <SectionList
        sections={groupNotificationsByDay(notifications)}
        keyExtractor={({ id }) => String(id)}
        contentContainerStyle={styles.content}
        ListEmptyComponent={isFetching ? undefined : <EmptyView />}
        renderSectionHeader={({ section: { date } }) => (
          <Heading fontSize={appDimension.Font.Small} style={styles.day}>
            {reformatJakartaTime(date, "DD MMM YYYY").toUpperCase()}
          </Heading>
        )}
        renderItem={({ item }) => <NotificationRow notification={item} onPress={() => openNotification(item)} />}
      />
      <Touchable style={styles.markAll} pressedOpacity={0.7} onPress={() => markAllRead()}>
        <TextPrimary fontWeight="600" color={appColor.White}>
          {getString("markAllRead")}
        </TextPrimary>
      </Touchable>
      <Loading notFull loading={isFetching} />
    </View>
  );
}

function NotificationRow({ notification, onPress }: { notification: NotificationRecord; onPress: () => void }) {
  const { content, image_url, status } = notification;
  const isRead = status === NOTIFICATION.Read;
  return (
    <Touchable style={[styles.row, !isRead && styles.unread]} onPress={onPress}>
      <TextPrimary fontWeight={isRead ? "400" : "700"} style={styles.text}>
        {content}
      </TextPrimary>
      {image_url && <ImageRenderer source={`${getAppConfig().endpoint}/${image_url}`} style={styles.picture} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  content: { flexGrow: 1, paddingBottom: 96 },
  day: { paddingHorizontal: 16, paddingVertical: 8, backgroundColor: appColor.Hex.HexF1F1F1 },
  row: { flexDirection: "row", alignItems: "center", gap: 12, padding: 16 },
  unread: { backgroundColor: appColor.Hex.HexEDF7FA },
  text: { flex: 1 },
  picture: { width: 48, height: 48, borderRadius: 8 },
  markAll: {
    position: "absolute",
    bottom: 24 + DeviceHelper.bottomSpace(),
    alignSelf: "center",
    paddingHorizontal: 24,
    paddingVertical: 12,
    borderRadius: 24,
    backgroundColor: "#0A7D33",
  },
});
