import { mergeTexts } from '@veltra/app-shared/intl/mergeTexts'
import eligibility from '../eligibility/texts/en.json'
import openPositions from '../openPositions/texts/en.json'
import positionDetails from '../positionDetails/texts/en.json'
import settings from '../settings/texts/en.json'
import summary from '../summary/texts/en.json'
import en from './en.json'

export const texts = { en: mergeTexts(en, openPositions, positionDetails, summary, eligibility, settings) }
