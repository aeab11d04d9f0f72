import { useState } from 'react'
import { useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { assetSelector } from '@veltra/market-data/assets/selectors'
import { DEFAULT_DECIMAL_PRECISION } from '@veltra/market-data/constants'
import { useAssetValueConvertPrice } from '@veltra/market-data/conversion/hooks'
import { createConversion, type AmountUnit } from './conversion'

export type { AmountUnit } from './conversion'

interface Entry {
  assetId: string
  /** What the field holds, in the current unit. */
  amount?: number | string
}

const readNumber = (amount: number | string) => {
  const value = Number(amount)
  return Number.isFinite(value) ? value : 0
}

const useFundingDecimals = (assetName: string) =>
  useParameterizedSelector(assetSelector, { assetName })?.funding_decimals ?? DEFAULT_DECIMAL_PRECISION

/** Lets the user count an amount in the asset or in their currency, and switch without losing digits. */
export const useToggleAssetValue = ({ assetId, amount }: Entry) => {
  const quote = useSelector(quoteSelector)
  const price = useAssetValueConvertPrice(assetId, quote) ?? 0
  const [unit, setUnit] = useState<AmountUnit>('asset')
  /** The exact amount before a switch that has cut it. */
  const [remembered, setRemembered] = useState<{ amount: number; unit: AmountUnit }>()

  const decimals = { asset: useFundingDecimals(assetId), quote: useFundingDecimals(quote) }
  const otherUnit = unit === 'asset' ? 'quote' : 'asset'
  const { convert, convertBack } = createConversion({ unit, price, decimals })

  const getOtherAmount = (entry: number | string) => {
    const current = readNumber(entry)
    const isExactKnown =
      decimals[otherUnit] > decimals[unit] &&
      remembered?.unit === otherUnit &&
      remembered.amount !== 0 &&
      convert(remembered.amount) === current
    return isExactKnown ? remembered.amount : convertBack(current)
  }

  return {
    amountAsset: unit,
    /** To be called once the field has taken `assetToggleAmount`. */
    toggleAmountAsset: () => {
      if (decimals[otherUnit] < decimals[unit]) setRemembered({ amount: readNumber(amount ?? 0), unit })
      setUnit(otherUnit)
    },
    /** From the asset to the current unit. */
    getConvertedValue: (value: number | string) => convert(readNumber(value)),
    /** From the current unit to the other one. */
    getOppositeConvertedValue: (value: number | string) => convertBack(readNumber(value)),
    /** The entry in the other unit. Throws where the hook got no `amount`, so never spread this record. */
    get assetToggleAmount() {
      if (amount === undefined) {
        throw new Error(
          'useToggleAssetValue: you cannot use assetToggleAmount without supplying amount as an argument.',
        )
      }
      return getOtherAmount(amount)
    },
    currentAssetId: unit === 'quote' ? quote : assetId,
    otherAssetId: unit === 'quote' ? assetId : quote,
  }
}
