import { createSelector } from 'reselect'
import { getCommonAssetName, legacyToModernAssetId } from '@veltra/api/assetNames'
import { createFeatureFlagSelector } from '@veltra/app-shared/flags/createFeatureFlagSelector'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import type { RootState } from '@veltra/framework/state'
import './flags'
import { FundingMode } from './fundingMode'
import { BITCOIN_LIGHTNING_NETWORK } from './methodNames'

// What the remote flags take out of deposits and withdrawals. Every list, address and page goes by this.

type Blacklist = Readonly<Record<string, readonly string[]>>

interface Restrictions {
  /** Names of methods that aren't offered for any asset. */
  methods: readonly string[]
  /** Those that aren't for some. */
  methodsByAsset: Blacklist
  /** By their common names. */
  assets: ReadonlySet<string>
}

/** The remote configuration names assets as people do ("BTC"), the exchange in its own ways ("XBT", "XXBT"). */
const nameAsset = (asset: string) => getCommonAssetName(legacyToModernAssetId(asset))

/** "AED, RUB" */
const readAssets = (text = '') =>
  new Set(
    text
      .split(/[\s,;]+/)
      .filter(Boolean)
      .map(nameAsset),
  )

const depositMethodsSelector = createFeatureFlagSelector('depositAddressesBlacklist')
const withdrawalMethodsSelector = createFeatureFlagSelector('withdrawalMethodBlacklist')

export const depositMethodsBlacklistSelector = (state: RootState): readonly string[] =>
  depositMethodsSelector(state)?.blacklist ?? EMPTY_ARRAY
export const withdrawalMethodBlacklistSelector = (state: RootState): readonly string[] =>
  withdrawalMethodsSelector(state)?.blacklist ?? EMPTY_ARRAY

const toRestrictions = (
  methods: readonly string[],
  methodsByAsset: Blacklist,
  assets?: string,
): Restrictions => ({ methods, methodsByAsset, assets: readAssets(assets) })

export const restrictionsSelectors = {
  [FundingMode.Deposit]: createSelector(
    [
      depositMethodsBlacklistSelector,
      ({ deposit }: RootState) => deposit.blacklistPerAssetFromSDK,
      createFeatureFlagSelector('depositAssetBlacklist'),
    ],
    toRestrictions,
  ),
  [FundingMode.Withdraw]: createSelector(
    [
      withdrawalMethodBlacklistSelector,
      ({ withdrawal }: RootState) => withdrawal.blacklistPerAssetFromSDK,
      createFeatureFlagSelector('withdrawalAssetBlacklist'),
    ],
    toRestrictions,
  ),
}

interface Named {
  /** In any code. */
  asset: string
  /** The method's. */
  name: string
}

/** Whether the app offers this method for this asset. */
export const isOffered = ({ asset, name }: Named, { methods, methodsByAsset, assets }: Restrictions) => {
  const common = nameAsset(asset)
  const ofAsset = [...(methodsByAsset[asset] ?? []), ...(methodsByAsset[common] ?? [])]
  return !assets.has(common) && !methods.includes(name) && !ofAsset.includes(name)
}

/** The methods of an asset that the app offers. */
export const keepOffered = <Method extends { name: string }>(
  methods: readonly Method[],
  asset: string,
  restrictions: Restrictions,
): readonly Method[] => methods.filter(({ name }) => isOffered({ asset, name }, restrictions))

export const isLightningOfferedSelector = (state: RootState, { mode }: { mode: FundingMode }) =>
  isOffered({ asset: 'XBT', name: BITCOIN_LIGHTNING_NETWORK }, restrictionsSelectors[mode](state))
