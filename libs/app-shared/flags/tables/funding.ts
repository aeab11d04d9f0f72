import { config } from '../../config'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'
import type { FlagValues } from '../createFeatureFlagSelector'

export const fundingFlags = {
  ENABLE_FUNDING_CRYPTO: { type: 'boolean', defaultValue: config.ENABLE_FUNDING_CRYPTO },
  ENABLE_FUNDING_FIAT: { type: 'boolean', defaultValue: config.ENABLE_FUNDING_FIAT },
  ENABLE_REQUEST_SIGN_IN_TFA_ON_WITHDRAW: {
    type: 'boolean',
    defaultValue: config.ENABLE_REQUEST_SIGN_IN_TFA_ON_WITHDRAW,
  },
  ENABLE_FUNDING_PLAID_PAYMENT_INITIATION: {
    type: 'boolean',
    defaultValue: config.ENABLE_FUNDING_PLAID_PAYMENT_INITIATION,
  },
  intendedBeneficiaryEnabled: { type: 'boolean', defaultValue: config.intendedBeneficiaryEnabled },
  fundingMethodNameMapper: { type: 'object', defaultValue: config.fundingMethodNameMapper },
  fundingMethodDisplayMapper: { type: 'object', defaultValue: config.fundingMethodDisplayMapper },
  qulTransitionByCountry: {
    type: 'object',
    defaultValue: {} as Record<string, unknown>,
    alias: 'freshTumbleweed',
  },
  qulDepositArticleURL: { type: 'string', defaultValue: '', alias: 'dryTumbleweed' },
  qulWithdrawArticleURL: { type: 'string', defaultValue: '', alias: 'rollingTumbleweed' },
  fidorBannerAllowlist: { type: 'object', defaultValue: [] as string[], alias: 'panickingRabbit' },
  fundingWidgetExperiment: {
    type: 'string',
    defaultValue: 'NOT_IN_EXPERIMENT',
    alias: 'parcelAnalysisDeprecated',
  },
} satisfies Record<string, FeatureFlagEntry>

declare module '../createFeatureFlagSelector' {
  interface FeatureFlags extends FlagValues<typeof fundingFlags> {}
}
