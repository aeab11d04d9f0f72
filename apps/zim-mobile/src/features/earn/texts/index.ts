import { mergeTexts } from '@veltra/app-shared/intl/mergeTexts'
import autoEarn from '../auto-earn/texts/en.json'
import staking from '../staking/texts/en.json'

export const texts = { en: mergeTexts(staking, autoEarn) }
