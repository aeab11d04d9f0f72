import { moduleManager } from '@veltra/framework/moduleManager'
import { createAssetsEffects } from './assets/effects'
import { assetsFlags } from './assets/flags'
import { assetsReducer } from './assets/reducer'
import { marketsClient } from './marketRequests'

moduleManager.defineModule('assets', () => ({
  reducers: { assets: assetsReducer },
  effects: createAssetsEffects(marketsClient),
  featureFlags: assetsFlags,
}))
