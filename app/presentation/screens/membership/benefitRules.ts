import { CurrencyHelper } from "../../../domain/CurrencyHelper";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import type { Customer } from "../../../domain/member/memberRecords";
import { type CardTier, getMembership, typeCard } from "../../../domain/member/membership";
import { Utilities } from "../../../gateway/Utilities";

const RUPIAH_PER_POINT = 100;

export const formatPointsInRupiah = (points: number): string =>
  CurrencyHelper.getFormattedPrice("IDR", points * RUPIAH_PER_POINT);

export const benefitBlockIds: Record<CardTier, string> = {
  [typeCard.redCard]: "mobile_app_red_card_benefit_block",
  [typeCard.diamondCard]: "mobile_app_diamond_card_benefit_block",
};

export function getTierAccess(tier: CardTier, customer?: Customer) {
  const { tier: memberTier } = getMembership(customer?.custom_attributes);
  const isLocked = tier === typeCard.diamondCard && memberTier === typeCard.redCard;
  const isExchangeOffered = Boolean(customer?.extension_attributes?.point_exchange_available);
  return { isUnlocked: !isLocked, canExchange: tier === memberTier && isExchangeOffered };
}

export type Benefit = { picture?: string; title?: string; description?: string };

/** Reads only rows with columns. The first column contains the picture, the second the title and the description. */
export const parseBenefits = (block?: PageNode): Benefit[] =>
  (block?.children ?? []).flatMap(({ children: [group] = [] }) => {
    if (group?.type !== "column-group") return [];
    const [pictures, texts] = group.children ?? [];
    return {
      picture: pictures?.children?.[0]?.image?.media,
      title: Utilities.unEntity(texts?.children?.[0]?.heading?.text),
      description: Utilities.unEntity(texts?.children?.[1]?.heading?.text),
    };
  });
