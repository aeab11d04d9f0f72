import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { formatPercentage, numberFormatterSelector } from '@veltra/app-shared/formatting'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { GetAssetPairPairDecimalsSelector } from '@veltra/market-data/pairs/pairFacts'
import { useInstrument } from '../hooks/useInstrument'
import { useMarketParams } from '../hooks/useMarketParams'

const DECIMALS = 2
/** What is less would read as zero. */
const LEAST_SHOWN = 0.01

/** By how much the price differs from the one before the change. */
const getPriceChange = (price: number, percentChange: number) =>
  Math.abs(price / (1 + percentChange / 100) - price)

export const PriceChange24 = ({ percentChange, price }: { percentChange?: number; price?: number }) => {
  const { t } = useTranslation()
  const { baseSymbol, quoteSymbol } = useMarketParams()
  const pairDecimals = useParameterizedSelector(GetAssetPairPairDecimalsSelector, {
    assetPairId: baseSymbol + quoteSymbol,
  })
  const priceDecimals = useInstrument()?.priceDecimals ?? pairDecimals
  const change = percentChange && price ? getPriceChange(price, percentChange) : 0
  const { format } = useParameterizedSelector(numberFormatterSelector, {
    numDecimals: change < LEAST_SHOWN ? priceDecimals : DECIMALS,
    shouldPadDecimals: true,
  })
  if (!percentChange || !price) {
    return (
      <Text tone="neutral" textAlign="right">
        {t('AssetPairDetails.Header.noValueChange')}
      </Text>
    )
  }
  return (
    <ZimTextDuo
      textAlign="right"
      tone={percentChange < 0 ? 'negative' : 'positive'}
      useSameColor
      primaryText={`${formatPercentage(percentChange, true, true, true)} ${format(change)}`}
      secondaryText={getCommonAssetName(quoteSymbol)}
    />
  )
}
