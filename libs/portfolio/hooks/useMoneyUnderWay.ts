import { useSelector } from 'react-redux'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { ConversionFunctions } from '../balances/conversion'
import { sentTransfersSelector } from '../ledger/lastActivities'
import { isUnderWay } from '../ledger/transfersUnderWay'
import { useFollowWalletTransfers } from './useFollowWalletTransfers'

/** What was sent to the futures wallet, and is in no wallet at the moment, in the user's currency. */
export const useMoneyUnderWay = ({ getConvertedPriceToAppCurrency: getPrice }: ConversionFunctions) => {
  const transfers = useSelector(sentTransfersSelector).filter(isUnderWay)
  useFollowWalletTransfers(transfers.length > 0)
  return transfers
    .reduce(
      // They are booked below zero.
      (sum, { assetId, amount }) => sum.subtract(new NumberValue(amount).multiply(getPrice(assetId) ?? 0)),
      new NumberValue(0),
    )
    .toNumber()
}
