import { decodeHtmlEntities } from "../../gateway/Utilities";

export type TextPart = { text: string; isBold: boolean };

const BOLD_TAG = /(<\/?b ?\/?>)/i;

/** Splits "<b>kem</b>eja" into the bold "kem" and the normal "eja". Other tags aren't trusted, so show them as text. */
export function parseHighlightedText(marked = ""): TextPart[] {
  const parts: TextPart[] = [];
  let isBold = false;
  // The result of `split` includes the tags, because BOLD_TAG has a group: ["", "<b>", "kem", "</b>", "eja"].
  for (const part of marked.split(BOLD_TAG)) {
    if (BOLD_TAG.test(part)) isBold = !part.startsWith("</");
    else if (part) parts.push({ text: decodeHtmlEntities(part), isBold });
  }
  return parts;
}

/** Highlights the typed text in titles that contain no <b> tags. */
export const SuggestionHighlighter = {
  getRender(title = "", typed = ""): [bold: string, rest: string] {
    const lowerTitle = title.toLowerCase();
    const lowerTyped = typed.toLowerCase();
    return lowerTitle.includes(lowerTyped) ? [typed, lowerTitle.replace(lowerTyped, "")] : ["", title];
  },

  getParts(title = "", typed = ""): TextPart[] {
    const start = title.toLowerCase().indexOf(typed.toLowerCase());
    if (start > 0) {
      // Don't use `getRender` here, because it would move the typed text to the start of the title.
      const end = start + typed.length;
      return removeEmptyParts([
        { text: title.slice(0, start), isBold: false },
        { text: title.slice(start, end), isBold: true },
        { text: title.slice(end), isBold: false },
      ]);
    }
    const [bold, rest] = SuggestionHighlighter.getRender(title, typed);
    return removeEmptyParts([
      { text: bold, isBold: true },
      { text: rest, isBold: false },
    ]);
  },
};

const removeEmptyParts = (parts: TextPart[]) => parts.filter(({ text }) => text !== "");
