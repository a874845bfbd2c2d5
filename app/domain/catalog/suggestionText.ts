import { Utilities } from "../../gateway/Utilities";

/** A piece of a suggestion, as it is drawn. */
export type TextPart = { text: string; isBold: boolean };

const BOLD_TAG = /(<\/?b ?\/?>)/i;

/** Reads the search service's mark for what was typed. Any other markup is text: it may come from anybody. */
export function parseHighlightedText(marked = ""): TextPart[] {
  const parts: TextPart[] = [];
  let isBold = false;
  for (const piece of marked.split(BOLD_TAG)) {
    if (BOLD_TAG.test(piece)) isBold = !piece.startsWith("</");
    else if (piece) parts.push({ text: Utilities.replaceKlevuSuggestionChar(piece), isBold });
  }
  return parts;
}

/** Marks what was typed in titles that come without a mark. */
export const SuggestionHighlighter = {
  /** What was typed, as typed, and what is left of the title. */
  getRender(title = "", typed = ""): [bold: string, rest: string] {
    const lower = title.toLowerCase();
    const wanted = typed.toLowerCase();
    return lower.includes(wanted) ? [typed, lower.replace(wanted, () => "")] : ["", title];
  },

  /** The title from its beginning to its end. */
  getParts(title = "", typed = ""): TextPart[] {
    const start = title.toLowerCase().indexOf(typed.toLowerCase());
    const [bold, rest] = SuggestionHighlighter.getRender(title, typed);
    const parts: TextPart[] =
      start > 0
        ? [
            { text: title.slice(0, start), isBold: false },
            { text: title.slice(start, start + typed.length), isBold: true },
            { text: title.slice(start + typed.length), isBold: false },
          ]
        : [
            { text: bold, isBold: true },
            { text: rest, isBold: false },
          ];
    return parts.filter(({ text }) => text !== "");
  },
};
