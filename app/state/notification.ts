import type { NotificationList } from "../domain/member/memberRecords";
import { defineFeatureState, defineSessionRequest } from "./feature";

export const notification = defineFeatureState("notificationReducers", {
  getNotification: defineSessionRequest<void, NotificationList>("GET_NOTIFICATION", "getNotificationReducer"),
  markReadNotificationId: defineSessionRequest<string, unknown>(
    "MARK_READ_NOTIFICATION_ID",
    "markReadNotificationIdReducer",
  ),
  markReadAllNotification: defineSessionRequest<void, unknown>(
    "MARK_READ_ALL_NOTIFICATION",
    "markReadAllNotificationReducer",
  ),
});

export const { getNotification, markReadNotificationId, markReadAllNotification } = notification.creators;

export const {
  getNotification: selectGetNotification,
  markReadNotificationId: selectMarkReadNotificationId,
  markReadAllNotification: selectMarkAllReadNotification,
} = notification.select;
