import type { Clipboard } from "./clipboard";

export const clipboard: Clipboard = {
  async write(text) {
    // Browsers offer their clipboard on secure addresses only, and may refuse it; copying a marked text works everywhere.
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
  // Reading makes the browser ask the shopper, who only wanted to type.
  read: async () => "",
};
