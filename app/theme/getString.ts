import { appString, type StringKey } from "./appString";

export const appLanguages = { ENGLISH: "en", INDONESIA: "id" } as const;

type Language = (typeof appLanguages)[keyof typeof appLanguages];

/** There are no English texts yet, so `getString` uses the Indonesian ones. */
const texts: Record<Language, Partial<Record<StringKey, string>>> = { en: {}, id: appString };

let language: Language = appLanguages.INDONESIA;

export function configureLocalization(newLanguage: Language = appLanguages.INDONESIA) {
  language = newLanguage;
}

export function getString(key: StringKey, values: Readonly<Record<string, string | number>> = {}): string {
  const text = texts[language][key] ?? appString[key];
  return text.replace(/{{(\w+)}}/g, (_placeholder, name: string) => String(values[name] ?? ""));
}
