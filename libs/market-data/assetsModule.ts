import * as client from '@veltra/api/operations/markets'
import { moduleManager } from '@veltra/framework/moduleManager'
import { createAssetsEffects } from './assets/effects'
import { assetsFlags } from './assets/flags'
import { assetsReducer } from './assets/reducer'

moduleManager.defineModule('assets', () => ({
  reducers: { assets: assetsReducer },
  effects: createAssetsEffects(client),
  featureFlags: assetsFlags,
}))
