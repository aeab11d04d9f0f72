import { mergeTexts } from '@veltra/app-shared/intl/mergeTexts'
import overview from '../details/overview/texts/en.json'
import details from '../details/texts/en.json'
import home from '../home/texts/en.json'
import search from '../search/texts/en.json'
import shared from './en.json'

export const texts = { en: mergeTexts(shared, home, search, details, overview) }
