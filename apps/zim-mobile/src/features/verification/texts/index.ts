import { mergeTexts } from '@veltra/app-shared/intl/mergeTexts'
import certification from '../certification/texts/en.json'
import panels from '../panels/texts/en.json'
import en from './en.json'

export const texts = { en: mergeTexts(en, certification, panels) }
