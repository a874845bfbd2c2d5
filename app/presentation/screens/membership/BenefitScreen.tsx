import { typeCard } from "../../../domain/member/membership";
import type { ScreenProps } from "../../../routing/routeParams";
import { getString } from "../../../theme/getString";
import { SwipeableTabs } from "../../components/base/SwipeableTabs";
import { BenefitDetailScreen } from "./BenefitDetailScreen";

const { redCard, diamondCard } = typeCard;

const tabs = [
  { key: redCard, title: getString("red").toUpperCase(), page: <BenefitDetailScreen type={redCard} /> },
  { key: diamondCard, title: getString("diamond").toUpperCase(), page: <BenefitDetailScreen type={diamondCard} /> },
];

export const BenefitScreen = ({ route: { params } }: ScreenProps<"Benefit">) => (
  <SwipeableTabs tabs={tabs} initialKey={params?.traderRanking === redCard ? redCard : diamondCard} />
);
