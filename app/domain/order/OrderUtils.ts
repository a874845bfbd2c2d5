import { ORDER_STATUS } from "../../config/orderConstants";
import { appColor } from "../../theme/appColor";

const { Hex11B443, HexE7F7EC, HexEB0029, HexFDE6EA, HexFDEAC6, HexF7AA1B } = appColor.Hex;

type StatusColors = { badge: string; badgeBackground: string; detail: string };

const OPEN: StatusColors = { badge: HexEB0029, badgeBackground: HexFDEAC6, detail: HexF7AA1B };
const FINISHED: StatusColors = { badge: Hex11B443, badgeBackground: HexE7F7EC, detail: Hex11B443 };

const COLORS = new Map<string | undefined, StatusColors>([
  [ORDER_STATUS.Complete, FINISHED],
  [ORDER_STATUS.Closed, FINISHED],
  [ORDER_STATUS.FailedDeliveryProcessing, FINISHED],
  [ORDER_STATUS.FailToDeliveryComplete, FINISHED],
  [ORDER_STATUS.Delivering, { ...OPEN, detail: Hex11B443 }],
  [ORDER_STATUS.Canceled, { badge: HexEB0029, badgeBackground: HexFDE6EA, detail: HexEB0029 }],
]);

const getStatusColors = (status?: string) => COLORS.get(status) ?? OPEN;

export const OrderUtils = {
  getOrderStatusColor: (status?: string): string => getStatusColors(status).badge,
  getOrderStatusBGColor: (status?: string): string => getStatusColors(status).badgeBackground,
  getOrderDetailStatusColor: (status?: string): string => getStatusColors(status).detail,
};
