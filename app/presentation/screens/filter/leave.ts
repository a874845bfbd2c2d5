/** Goes back once: a second press must not close the screen below. */
export function leave(navigation: { isFocused(): boolean; goBack(): void }) {
  if (navigation.isFocused()) navigation.goBack();
}
