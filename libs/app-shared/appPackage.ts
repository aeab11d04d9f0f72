/*
 * Registers the effects apart from the app's settings and reducers, whose modules the imports
 * define first.
 */
import { moduleManager } from '@veltra/framework/moduleManager'
import './intl/intlModule'
import './appModule'
import { appSharedEffects } from './appShared/effects'
import { featureFlagsEffects } from './flags/effects'

moduleManager.defineModule('appEffects', () => ({
  effects: [...appSharedEffects, ...featureFlagsEffects],
}))
