import { notificationListRecord } from "../../domain/member/memberRecords";
import { MagentoResource } from "../../gateway/MagentoResource";
import { transformClass } from "../../gateway/transformClass";
import { get, put, repository } from "../repository";

const resource = MagentoResource.Notification;

export const NotificationRepository = repository({
  getNotification: () => transformClass(get(resource.getNotification()), notificationListRecord),
  markReadNotificationId: (id: number) => put<unknown>(resource.markReadNotificationId(id)),
  markReadAllNotification: () => put<unknown>(resource.markReadAllNotification()),
});
