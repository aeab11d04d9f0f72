import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { ConversionFunctions } from '../balances/conversion'
import { sentTransfersSelector } from '../ledger/lastActivities'
import { isUnderWay } from '../ledger/transfersUnderWay'

/** What was sent to the futures wallet, and is in no wallet at the moment; of one asset, or of all. */
export const useSentUnderWay = (assetId?: string) => {
  const sent = useSelector(sentTransfersSelector)
  return useMemo(
    () => sent.filter(entry => isUnderWay(entry) && (!assetId || entry.assetId === assetId)),
    [sent, assetId],
  )
}

/** The same by asset. */
export const useAmountsUnderWay = () => {
  const transfers = useSentUnderWay()
  return useMemo(() => {
    const amounts: Record<string, number> = {}
    // They are booked below zero.
    for (const { assetId, amount } of transfers) {
      amounts[assetId] = new NumberValue(amounts[assetId] ?? 0).subtract(amount).toNumber()
    }
    return amounts
  }, [transfers])
}

/** Its worth in the user's currency. */
export const useMoneyUnderWay = ({ getConvertedPriceToAppCurrency: getPrice }: ConversionFunctions) =>
  Object.entries(useAmountsUnderWay())
    .reduce(
      (sum, [asset, amount]) => sum.add(new NumberValue(amount).multiply(getPrice(asset) ?? 0)),
      new NumberValue(0),
    )
    .toNumber()
