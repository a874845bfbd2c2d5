import type { FilterChoice, FilterOption } from "../../../domain/catalog/filterChoices";
import type { FilterItemModel } from "../../../domain/catalog/Listing";
import type { FilterSelection } from "../../../domain/catalog/listingQuery";

type Choose = (chosen: readonly FilterChoice[]) => void;

export type FilterScreens = {
  FilterGroup: {
    /** What the listing offers for the choices that it has now. */
    listFilter: readonly FilterItemModel[];
    catId?: number;
    keywordSearch?: string;
    /** The brand is what the listing is about. */
    brandPage?: boolean;
    /** The listing shows its division as a tab. */
    IsFromBanner?: boolean;
    selectedFilter: FilterSelection;
    /** Lets the listing load these filters, and says whether it shows their products. */
    filterProduct: (record: FilterSelection) => Promise<boolean>;
  };
  FilterLevelTwoScreen: { group: FilterItemModel; chosen: readonly FilterChoice[]; onApply: Choose };
  FilterLevelThreeScreen: { field: string; category: FilterOption; chosen: readonly FilterChoice[]; onApply: Choose };
};
