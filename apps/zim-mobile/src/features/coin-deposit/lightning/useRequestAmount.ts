import { useState } from 'react'
import { useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { useAmountError } from '@veltra/common-components/hooks/useAmountError'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { useToggleAssetValue } from '@veltra/funding/amounts/useToggleAssetValue'
import type { FundingLimits } from '@veltra/funding/methods/types'
import { useAssetValueConvertPrice } from '@veltra/market-data/conversion/hooks'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'

const BITCOIN = 'XBT'
/** In either unit, where the method names none. */
const DEFAULT_BOUNDS = { maximum: 1, minimum: 0.0001 }

const write = (amount: number | string) => String(new NumberValue(amount))

/** An amount that can be typed in Bitcoin or in the user's currency. */
export const useRequestAmount = ({ maxAmount, minAmount }: Partial<FundingLimits> = {}) => {
  const [amount, setAmount] = useState('')
  const quote = useSelector(quoteSelector)
  const hasPrice = !!useAssetValueConvertPrice(BITCOIN, quote)
  const units = useToggleAssetValue({ assetId: BITCOIN, amount })
  const { amountAsset, currentAssetId, otherAssetId, assetToggleAmount: otherAmount } = units
  const isInBitcoin = amountAsset === 'asset'

  const toBound = (limit: NumberValue | undefined, otherwise: number) =>
    write(units.getConvertedValue(String(limit ?? 0)) || otherwise)
  const error = useAmountError({
    assetId: currentAssetId,
    amount,
    maxNumber: toBound(maxAmount, DEFAULT_BOUNDS.maximum),
    minNumber: toBound(minAmount, DEFAULT_BOUNDS.minimum),
    numFormatter: useParameterizedSelector(AssetFormatter, {
      assetId: currentAssetId,
      decimalPrecision: 'funding_decimals',
    }),
  })
  const isReadable = amount !== '' && Number.isFinite(Number(amount)) && (isInBitcoin || hasPrice)
  return {
    amount,
    setAmount,
    error,
    currentAssetId,
    /** A decimal text; absent while there is nothing to ask for. */
    bitcoins: isReadable && !error ? write(isInBitcoin ? amount : otherAmount) : undefined,
    /** Absent where there is no other unit to count in. */
    toggle:
      quote === BITCOIN || (isInBitcoin && !hasPrice)
        ? undefined
        : {
            assetId: otherAssetId,
            amount: otherAmount,
            onToggle: () => {
              setAmount(otherAmount ? write(otherAmount) : '')
              units.toggleAmountAsset()
            },
          },
  }
}
