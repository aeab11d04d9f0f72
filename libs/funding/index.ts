import { moduleManager } from '@veltra/framework/moduleManager'
import { depositReducer } from './deposits/reducer'
import { fundingReducer } from './depositDraft'
import { createDepositFlags, createWithdrawalFlags } from './flags'
import './interac/module'
import './payPal/module'
import './plaidEU/module'
import './plaidUS/module'
import en from './texts/en.json'
import { withdrawalReducer } from './withdrawals/reducer'

export const fundingModuleConfig = moduleManager.defineModule('funding', configuration => ({
  reducers: { deposit: depositReducer, funding: fundingReducer },
  laterEffects: async () => (await import('./deposits/effects')).depositEffects,
  featureFlags: createDepositFlags(configuration),
  translations: { en: { shared: en } },
}))

moduleManager.defineModule('withdrawal', configuration => ({
  reducers: { withdrawal: withdrawalReducer },
  laterEffects: async () => [
    ...(await import('./withdrawals/effects')).withdrawalEffects,
    (await import('./sdk/refreshFundingSDK')).refreshFundingSDK$,
  ],
  featureFlags: createWithdrawalFlags(configuration),
}))
