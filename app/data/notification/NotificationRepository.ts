import { notificationListRecord } from "../../domain/member/memberRecords";
import { MagentoResource } from "../../gateway/MagentoResource";
import { transformClass } from "../../gateway/transformClass";
import { createRepository, get, put } from "../repository";

const resource = MagentoResource.Notification;

export const NotificationRepository = createRepository({
  getNotification: () => transformClass(get(resource.getNotification()), notificationListRecord),
  markReadNotificationId: (id: number) => put<unknown>(resource.markReadNotificationId(id)),
  markReadAllNotification: () => put<unknown>(resource.markReadAllNotification()),
});
