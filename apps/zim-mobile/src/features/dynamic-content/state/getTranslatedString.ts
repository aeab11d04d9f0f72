interface TranslatedText {
  englishTranslation: string
  /** By language, beside the English text. */
  translations?: Readonly<Record<string, string>>
  language: string
}

/** Content is written in English, with translations beside it. */
export const getTranslatedString = ({ englishTranslation, translations, language }: TranslatedText) =>
  language === 'en' ? englishTranslation : (translations?.[language] ?? englishTranslation)
