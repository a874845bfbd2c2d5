import type { NotificationList } from "../../domain/catalog/contentRecords";
import { MagentoResource } from "../../gateway/MagentoResource";
import { get, put, repository } from "../repository";

const resource = MagentoResource.Notification;

export const NotificationRepository = repository({
  getNotification: () => get<NotificationList>(resource.getNotification()),
  markReadNotificationId: (id: number) => put<unknown>(resource.markReadNotificationId(id)),
  markReadAllNotification: () => put<unknown>(resource.markReadAllNotification()),
});
