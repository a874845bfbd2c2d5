import type { NotificationList } from "../../domain/contentRecords.ts";
import { MagentoResource } from "../../gateway/MagentoResource.ts";
import { get, put, repository } from "../repository.ts";

const resource = MagentoResource.Notification;

export const NotificationRepository = repository({
  getNotification: () => get<NotificationList>(resource.getNotification()),
  markReadNotificationId: (id: number) => put<unknown>(resource.markReadNotificationId(id)),
  markReadAllNotification: () => put<unknown>(resource.markReadAllNotification()),
});
