function groupThousands(amount: number): string {
  const whole = Number.isFinite(amount) ? Math.round(amount) : 0;
  return String(whole).replace(/\B(?=(\d{3})+$)/g, ".");
}

export const CurrencyHelper = {
  getCurrencySymbol: (_code?: string): string => "Rp",

  getFormattedPrice: (_code: string, amount?: number | string | null): string =>
    `Rp ${CurrencyHelper.formatPrice(amount ?? 0)}`,

  formatPrice: (amount: number | string): string => groupThousands(Number(amount)),

  calculateDiscount: (base: number, part: number): string => `${(part / base) * 100} %`,
};
