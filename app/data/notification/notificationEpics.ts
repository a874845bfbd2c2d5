import { getNotification, markReadAllNotification, markReadNotificationId } from "../../state/notification";
import { flow } from "../flow";
import { NotificationRepository } from "./NotificationRepository";

const repository = NotificationRepository.create();

export const notificationEpics = {
  getNotificationEpic: flow(getNotification, repository.getNotification, { policy: "latest-wins" }),
  markReadNotificationIdEpic: flow(markReadNotificationId, repository.markReadNotificationId),
  markReadAllNotificationEpic: flow(markReadAllNotification, repository.markReadAllNotification),
};
