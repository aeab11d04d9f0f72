import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { ConversionFunctions } from '../balances/conversion'
import type { LedgerEntry } from '../ledger/entries'
import { leftTransfersSelector, sentTransfersSelector } from '../ledger/lastActivities'
import { isUnderWay } from '../ledger/transfersUnderWay'

/** What was sent to the futures wallet, and isn't there yet; of one asset, or of all. */
export const useSentUnderWay = (assetId?: string) => {
  const sent = useSelector(sentTransfersSelector)
  return useMemo(
    () => sent.filter(entry => isUnderWay(entry) && (!assetId || entry.assetId === assetId)),
    [sent, assetId],
  )
}

/** So much of it as the balances have let go of, and is in no wallet at the moment. */
export const useLeftUnderWay = () => {
  const left = useSelector(leftTransfersSelector)
  return useMemo(() => left.filter(isUnderWay), [left])
}

/** The same by asset. */
export const useAmountsUnderWay = () => {
  const transfers = useLeftUnderWay()
  return useMemo(() => {
    const amounts: Record<string, number> = {}
    // They are booked below zero.
    for (const { assetId, amount } of transfers) {
      amounts[assetId] = new NumberValue(amounts[assetId] ?? 0).subtract(amount).toNumber()
    }
    return amounts
  }, [transfers])
}

/** What such transfers are worth in the user's currency. */
export const getWorth = (
  transfers: readonly LedgerEntry[],
  { getConvertedPriceToAppCurrency: getPrice }: ConversionFunctions,
) =>
  transfers
    .reduce(
      (sum, { assetId, amount }) => sum.subtract(new NumberValue(amount).multiply(getPrice(assetId) ?? 0)),
      new NumberValue(0),
    )
    .toNumber()
