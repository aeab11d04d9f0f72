import { mergeTexts } from '@veltra/app-shared/intl/mergeTexts'
import { moduleManager } from '@veltra/framework/moduleManager'
import { fillSlots } from '@veltra/navigation/slots'
import { FEATURES, gatherEffects } from './gather'
import { editionLanguages } from '../languages'
import './languageSync'

/** The edition's own package: everything that the features add to the app. */
moduleManager.defineModule('zim', () => ({
  reducers: Object.assign({}, ...FEATURES.map(({ slices }) => slices)),
  effects: FEATURES.flatMap(({ startEffects = [] }) => startEffects),
  laterEffects: gatherEffects,
  translations: { en: { translation: mergeTexts(...FEATURES.map(({ texts }) => texts?.en ?? {})) } },
  translationLoaders: editionLanguages,
  featureFlags: Object.assign({}, ...FEATURES.map(({ flags }) => flags)),
  experiments: FEATURES.flatMap(({ experiments = [] }) => experiments),
}))

FEATURES.forEach(({ slots = {} }) => fillSlots(slots))
