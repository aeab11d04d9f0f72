import { moduleManager } from '@veltra/framework/moduleManager'
import { zimEpics } from './effects'
import { ZIM_EXPERIMENTS, zimFlags } from './flags'
import { zimReducers } from './slices'
import { zimTranslationLoaders, zimTranslations } from './translations'

/** The edition's own package: most of the state tree, and everything that the features add to the app. */
moduleManager.defineModule('zim', () => ({
  reducers: zimReducers,
  effects: zimEpics,
  translations: zimTranslations,
  translationLoaders: zimTranslationLoaders,
  featureFlags: zimFlags,
  experiments: ZIM_EXPERIMENTS,
}))
