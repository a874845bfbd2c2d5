import { useEffect } from "react";
import { NOTIFICATION } from "../../../config/memberConstants";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { getNotification, selectGetNotification } from "../../../state/notification";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { HeaderIconButton } from "./HeaderIconButton";

export function NotificationIcon({ onPress }: { onPress?: () => void }) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(getNotification());
  }, [dispatch]);
  const unreadCount = useAppSelector(
    (state) => selectGetNotification(state).data?.items?.filter(({ status }) => status === NOTIFICATION.Unread).length,
  );
  return (
    <HeaderIconButton
      icon={appImage.Icons.BellSVG}
      label={getString("notifications")}
      badge={unreadCount && unreadCount > NOTIFICATION.limit ? `${NOTIFICATION.limit}+` : unreadCount}
      onPress={onPress}
    />
  );
}
