import type { FlagValues } from '@veltra/app-shared/flags/createFeatureFlagSelector'
import type { FeatureFlagEntry, ModuleConfigurations } from '@veltra/framework/moduleManager'
import './configuration'
import { PROCESSING_TIMES, PROCESSING_TIMES_LOCALIZED } from './withdrawals/processingTimes'

/** Names of methods that the app doesn't offer. */
interface MethodBlacklist {
  blacklist?: readonly string[]
}

const createBlacklist = (blacklist: readonly string[] = []): MethodBlacklist => ({ blacklist })

export const createDepositFlags = ({ defaultDepositAddressesBlacklist }: ModuleConfigurations['funding']) =>
  ({
    depositAddressesBlacklist: {
      type: 'object',
      defaultValue: createBlacklist(defaultDepositAddressesBlacklist),
    },
    /** Exchange codes of assets that can't be deposited, separated by commas. */
    depositAssetBlacklist: { type: 'string', defaultValue: 'AED', alias: 'rejectHorseshoeRegister' },
  }) satisfies Record<string, FeatureFlagEntry>

export const createWithdrawalFlags = ({
  defaultWithdrawalMethodBlacklist,
  requestSignInTfaOnWithdrawAlias,
}: ModuleConfigurations['withdrawal']) =>
  ({
    requestSignInTfaOnWithdraw: {
      type: 'boolean',
      defaultValue: false,
      alias: requestSignInTfaOnWithdrawAlias,
    },
    withdrawalMethodBlacklist: {
      type: 'object',
      defaultValue: createBlacklist(defaultWithdrawalMethodBlacklist),
    },
    withdrawalProcessingTime: { type: 'object', defaultValue: PROCESSING_TIMES },
    withdrawalProcessingTimeLocalized: { type: 'object', defaultValue: PROCESSING_TIMES_LOCALIZED },
    /** Exchange codes of assets that can't be withdrawn, separated by commas. */
    withdrawalAssetBlacklist: { type: 'string', defaultValue: 'AED', alias: 'rejectHorseshoeReceiver' },
  }) satisfies Record<string, FeatureFlagEntry>

type Flags = ReturnType<typeof createDepositFlags> & ReturnType<typeof createWithdrawalFlags>

declare module '@veltra/app-shared/flags/createFeatureFlagSelector' {
  interface FeatureFlags extends FlagValues<Flags> {}
}
