import { mergeTexts } from '@veltra/app-shared/intl/mergeTexts'
import markets from '../../features/markets/texts/en.json'
import app from '../texts/en.json'

/** The edition's English texts, one line a feature. */
export const zimTranslations = { en: { translation: mergeTexts(app, markets) } }
