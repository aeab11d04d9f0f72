/*
 * Registers the reducer, effects and feature flags of the assets slice under the module name
 * 'assets'.
 */
import { moduleManager } from '@veltra/framework/moduleManager'
import { assetsEffects } from './assets/effects'
import { assetsFlags } from './assets/flags'
import { assetsReducer } from './assets/reducer'

moduleManager.defineModule('assets', () => ({
  reducers: { assets: assetsReducer },
  effects: assetsEffects,
  featureFlags: assetsFlags,
}))
