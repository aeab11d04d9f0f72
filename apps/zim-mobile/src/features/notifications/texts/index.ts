import { mergeTexts } from '@veltra/app-shared/intl/mergeTexts'
import priceAlerts from '../priceAlerts/texts/en.json'
import settings from '../settings/texts/en.json'

export const texts = { en: mergeTexts(priceAlerts, settings) }
