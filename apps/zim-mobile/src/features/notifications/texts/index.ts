import { mergeTexts } from '@veltra/app-shared/intl/mergeTexts'
import center from '../center/texts/en.json'
import priceAlerts from '../priceAlerts/texts/en.json'
import settings from '../settings/texts/en.json'

export const texts = { en: mergeTexts(center, priceAlerts, settings) }
