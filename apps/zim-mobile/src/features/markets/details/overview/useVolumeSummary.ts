import { NumberSummarizer } from '@veltra/app-shared/formatting'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useAssetValueConvertPrice } from '@veltra/market-data/conversion/hooks'

interface Volume {
  base: string
  quote: string
  volume?: number
  /** What was paid for it, where the market tells. */
  volumeInQuote?: number
  markPrice?: number
}

const SHORT_FROM = 1000
const SHOWN = { decimalPrecision: 'display_decimals' } as const

/** Writes a traded volume in both assets of its market. What isn't known, or is zero, stays undefined. */
export const useVolumeSummary = ({ base, quote, volume, volumeInQuote, markPrice }: Volume) => {
  const summarize = useParameterizedSelector(NumberSummarizer, { base: quote })
  const baseFormat = useGetFormattedValueAndCommonName({ assetId: base, ...SHOWN })
  const quoteFormat = useGetFormattedValueAndCommonName({ assetId: quote, ...SHOWN })
  const isInQuote = !!volumeInQuote
  const livePrice = useAssetValueConvertPrice(base, quote, { enabled: !isInQuote })

  const write = (amount: number, asset: string, format: typeof baseFormat) => {
    if (!amount) return undefined
    return amount < SHORT_FROM
      ? format.getFormattedValueAndCommonName(amount)
      : `${summarize(amount)} ${getCommonAssetName(asset)}`
  }
  const price = isInQuote ? 1 : (markPrice ?? livePrice ?? 0)
  return {
    baseVolume: write(volume ?? 0, base, baseFormat),
    currentVolume: write((isInQuote ? volumeInQuote : (volume ?? 0)) * price, quote, quoteFormat),
  }
}
