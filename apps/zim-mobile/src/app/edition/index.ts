import { moduleManager } from '@veltra/framework/moduleManager'
import { ZIM_EXPERIMENTS, zimFlags } from './flags'
import './languageSync'
import { zimReducers } from './slices'
import { startEffects } from './startEffects'
import { zimTranslationLoaders, zimTranslations } from './translations'

/** The edition's own package: most of the state tree, and everything that the features add to the app. */
moduleManager.defineModule('zim', () => ({
  reducers: zimReducers,
  effects: startEffects,
  laterEffects: async () => (await import('./effects')).zimEpics,
  translations: zimTranslations,
  translationLoaders: zimTranslationLoaders,
  featureFlags: zimFlags,
  experiments: ZIM_EXPERIMENTS,
}))
