/** Content is written in English, with translations beside it. */
export const translate = (
  english: string,
  translations: Readonly<Record<string, string>> | undefined,
  language: string,
) => (language === 'en' ? english : (translations?.[language] ?? english))
