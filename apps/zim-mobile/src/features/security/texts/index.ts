import { mergeTexts } from '@veltra/app-shared/intl/mergeTexts'
import devices from '../devices/texts/en.json'
import factors from '../factors/texts/en.json'
import overview from '../overview/texts/en.json'
import signInFactor from '../signInFactor/texts/en.json'
import shared from './en.json'

export const texts = { en: mergeTexts(shared, overview, factors, signInFactor, devices) }
