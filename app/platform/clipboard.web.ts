import type { Clipboard } from "./clipboard";

export const clipboard: Clipboard = {
  async write(text) {
    // `navigator.clipboard` is missing on http pages, and `writeText` may reject. In both cases, copy the text from a
    // temporary field.
    const isWritten = await navigator.clipboard?.writeText(text).then(
      () => true,
      () => false,
    );
    if (isWritten) return;
    const field = document.createElement("textarea");
    field.value = text;
    document.body.append(field);
    field.select();
    document.execCommand("copy");
    field.remove();
  },
  // Doesn't read the clipboard, because the browser would show a permission dialog.
  read: async () => "",
};
