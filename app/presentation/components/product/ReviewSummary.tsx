import { percentToStars } from "../../../domain/catalog/reviewStars";
import type { ReviewList } from "../../../state/product";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";
import { StarReview } from "./StarReview";

type Props = Pick<ReviewList, "summary_rate" | "total_count">;

export const ReviewSummary = ({ summary_rate, total_count = 0 }: Props) => (
  <>
    <StarReview stars={percentToStars(summary_rate)} />
    <TextPrimary color={appColor.Hex.Hex717272}>{`${total_count} ${getString("ulasan")}`}</TextPrimary>
  </>
);
