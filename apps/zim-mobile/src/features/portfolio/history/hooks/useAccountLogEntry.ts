import { useTranslation } from 'react-i18next'
import { getCommonAssetName, getInverseCommonAssetName } from '@veltra/api/assetNames'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { AccountLogEntry } from '@veltra/futures/history/state'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { getFuturesLedgerTypeKeys } from '../ledgerTypes'

/** An entry of the futures wallet's log in words that users know. */
export const useAccountLogEntry = ({
  asset,
  contract,
  info,
  old_balance,
  new_balance,
}: Pick<AccountLogEntry, 'asset' | 'contract' | 'info' | 'old_balance' | 'new_balance'>) => {
  const { t } = useTranslation()
  const instrument = useParameterizedSelector(futureInstrumentSelector, { symbol: contract?.toUpperCase() })
  const [base, quote] = instrument?.pair.split('/') ?? []
  // What a position gains or loses is booked under its contract.
  const isInstrumentAsset = !!base && asset === contract
  const assetId = isInstrumentAsset ? base : getInverseCommonAssetName(asset.toUpperCase())
  const amount = new NumberValue(new_balance ?? 0).subtract(old_balance ?? 0).toNumber()
  // Only a transfer between the wallets reads otherwise from either side.
  const context = info === 'cross-exchange transfer' ? (amount > 0 ? 'futures' : 'spot') : undefined
  return {
    kind: t(getFuturesLedgerTypeKeys(info), { context }),
    base,
    quote,
    isInstrumentAsset,
    marketDescription: isInstrumentAsset ? instrument?.marketDescription : undefined,
    name: getCommonAssetName(assetId),
    amount,
    getFormattedValue: useGetFormattedValueAndCommonName({ assetId, isRounded: amount < 0 })
      .getFormattedValue,
  }
}
