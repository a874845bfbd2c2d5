/** Ignores a second tap, which would also close the screen below. */
export function goBackOnce(navigation: { isFocused(): boolean; goBack(): void }) {
  if (navigation.isFocused()) navigation.goBack();
}
