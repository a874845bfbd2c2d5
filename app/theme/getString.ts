import { appString, type StringKey } from "./appString";

export const appLanguages = { ENGLISH: "en", INDONESIA: "id" } as const;

type Language = (typeof appLanguages)[keyof typeof appLanguages];

/** A text that a language lacks is shown in Indonesian. */
const texts: Record<Language, Partial<Record<StringKey, string>>> = { en: {}, id: appString };

let language: Language = appLanguages.INDONESIA;

export function configureLocalization(chosen: Language = appLanguages.INDONESIA) {
  language = chosen;
}

/** The text of a key, with each `{{name}}` in it replaced by that value of `values`, character for character. */
export function getString(key: StringKey, values: Readonly<Record<string, string | number>> = {}): string {
  const text = texts[language][key] ?? appString[key];
  return text.replace(/{{(\w+)}}/g, (_placeholder, name: string) => String(values[name] ?? ""));
}
