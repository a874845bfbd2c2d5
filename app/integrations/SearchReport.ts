export type SearchReport = {
  keyword: string;
  /** Whether the shopper has chosen a suggestion instead of typing the whole keyword. */
  isSuggestion: boolean;
  foundSkus?: string[];
};
