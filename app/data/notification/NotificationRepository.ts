import { notificationListRecord } from "../../domain/member/memberRecords";
import { MagentoResource } from "../../gateway/MagentoResource";
import { transformClass } from "../../gateway/transformClass";
import { defineRepository, getMemberList, put } from "../repository";

const resource = MagentoResource.Notification;

export const NotificationRepository = defineRepository({
  getNotification: () => transformClass(getMemberList(resource.getNotification()), notificationListRecord),
  markReadNotificationId: (id: string) => put<unknown>(resource.markReadNotificationId(id)),
  markReadAllNotification: () => put<unknown>(resource.markReadAllNotification()),
});
