import { mergeTexts } from '@veltra/app-shared/intl/mergeTexts'
import firstTime from '../firstTime/texts/en.json'
import fundingRates from '../fundingRates/texts/en.json'
import history from '../history/texts/en.json'
import menu from '../menu/texts/en.json'
import position from '../position/texts/en.json'

export const texts = { en: mergeTexts(firstTime, position, fundingRates, menu, history) }
