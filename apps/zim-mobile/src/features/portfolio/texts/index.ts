import { mergeTexts } from '@veltra/app-shared/intl/mergeTexts'
import asset from '../asset/texts/en.json'
import shared from '../components/texts/en.json'
import futures from '../futures/texts/en.json'
import history from '../history/texts/en.json'
import main from '../main/texts/en.json'
import margin from '../margin/texts/en.json'
import spot from '../spot/texts/en.json'
import staking from '../staking/texts/en.json'

export const texts = { en: mergeTexts(shared, main, asset, history, margin, spot, futures, staking) }
