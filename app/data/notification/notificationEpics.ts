import { getNotification, markReadAllNotification, markReadNotificationId } from "../../state/notification";
import { createEpic } from "../createEpic";
import { NotificationRepository } from "./NotificationRepository";

const repository = NotificationRepository.create();

export const notificationEpics = {
  getNotificationEpic: createEpic(getNotification, repository.getNotification, { whileBusy: "replace" }),
  markReadNotificationIdEpic: createEpic(markReadNotificationId, repository.markReadNotificationId),
  markReadAllNotificationEpic: createEpic(markReadAllNotification, repository.markReadAllNotification),
};
