import type { NotificationList } from "../domain/member/memberRecords";
import { feature, memberRequest } from "./feature";

export const notification = feature("notificationReducers", {
  getNotification: memberRequest<void, NotificationList>("GET_NOTIFICATION", "getNotificationReducer"),
  markReadNotificationId: memberRequest<number, unknown>("MARK_READ_NOTIFICATION_ID", "markReadNotificationIdReducer"),
  markReadAllNotification: memberRequest<void, unknown>("MARK_READ_ALL_NOTIFICATION", "markReadAllNotificationReducer"),
});

export const { getNotification, markReadNotificationId, markReadAllNotification } = notification.creators;

export const {
  getNotification: selectGetNotification,
  markReadNotificationId: selectMarkReadNotificationId,
  markReadAllNotification: selectMarkAllReadNotification,
} = notification.select;
