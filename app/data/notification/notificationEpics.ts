import { getNotification, markReadAllNotification, markReadNotificationId } from "../../state/notification.ts";
import { flow } from "../flow.ts";
import { NotificationRepository } from "./NotificationRepository.ts";

const repository = NotificationRepository.create();

export const notificationEpics = {
  getNotificationEpic: flow(getNotification, repository.getNotification),
  markReadNotificationIdEpic: flow(markReadNotificationId, repository.markReadNotificationId),
  markReadAllNotificationEpic: flow(markReadAllNotification, repository.markReadAllNotification),
};
