/*
 * Shows the figure a list of pairs is sorted by. AssetValue picks a cell by sortBy; the cell reads
 * its figure from the store or a conversion hook, makes a text of it and leaves the drawing to
 * AssetValueRender. There undefined means a figure is still coming and draws a placeholder, while
 * a dash says there is none.
 */
import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'
import { seconds } from '@veltra/app-shared/utils/time'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import {
  useAsset24HourChangeConversion,
  useAssetValueConvertPrice,
} from '@veltra/market-data/conversion/hooks'
import { AssetPriceFormatter } from '@veltra/market-data/formatting/selectors'
import {
  marketVolatilityForPeriodSelector,
  marketVolumeForPeriodInBaseCurrencySelector,
  marketVolumeForPeriodSelector,
  volatilityErrorSelector,
  volumeErrorSelector,
} from '@veltra/market-data/markets/selectors'
import type { TimePeriod } from '@veltra/market-data/markets/timePeriods'
import { AssetPairLaunchTime } from '@veltra/market-data/pairs/pairFacts'
import type { MarketSortBy } from '../market'
import { AssetValueRender } from './AssetValueRender'
import { useVolumeText } from './useVolumeText'

interface ValueProps {
  base: string
  quote: string
  period: TimePeriod
}

/**
 * AssetListDate also compares the launch time with this text, so changing it changes that check.
 */
const NOTHING = '-'
const PRICE_INTERVAL = seconds(30)

/** What a pair traded over a period. */
export const AssetVolume = memo(({ base, quote, period }: ValueProps) => {
  const appQuote = useSelector(quoteSelector)
  // The rate from US dollars to the app's currency, needed only when they differ. It is throttled
  // to 30 seconds, so that the volume doesn't move with every tick of the rate.
  const price = useAssetValueConvertPrice('USD', appQuote, {
    enabled: appQuote !== 'USD',
    throttleMs: PRICE_INTERVAL,
  })
  const assetId = base + quote
  const volume = useParameterizedSelector(marketVolumeForPeriodInBaseCurrencySelector, {
    assetId,
    period,
    price,
  })
  const toText = useVolumeText(assetId)
  // The record of the whole period is read besides the pair's own figure, to tell a pair that was
  // left out from data that haven't come.
  const volumes = useParameterizedSelector(marketVolumeForPeriodSelector, { period })
  // Counts only while the period has no volumes: once there is a record, a failed reload doesn't
  // turn figures into dashes.
  const hasFailed = !!useSelector(volumeErrorSelector)[period]
  // The exchange may leave out a new pair.
  const missing = (volumes ? !(assetId in volumes) : hasFailed) ? NOTHING : undefined
  // When the volume is null although the pair is in the record, missing is undefined and the
  // placeholder stays.
  return <AssetValueRender value={volume === null ? missing : toText(volume)} testID="periodVolume" />
})

export const AssetVolatility = memo(({ base, quote, period }: ValueProps) => {
  const { t } = useTranslation()
  const assetId = base + quote
  const hasError = !!useSelector(volatilityErrorSelector)[period]
  const volatility = useParameterizedSelector(marketVolatilityForPeriodSelector, { assetId, period })
  const formatter = useParameterizedSelector(AssetPriceFormatter, {
    base: assetId,
    quote,
    numDecimals: 2,
    ignoreCurrencySymbol: true,
  })
  // The check by type keeps a volatility of 0, which a check for truth would turn into a dash.
  const value = typeof volatility === 'number' ? formatter.format(volatility) : NOTHING
  // After an error the dash stands alone; without a number it stands inside the translated text.
  return (
    <AssetValueRender
      value={hasError ? NOTHING : t('Markets.assetValues.volatility', { volatility: value })}
      testID="volatility"
    />
  )
})

export const Asset24Change = memo(({ base, quote }: ValueProps) => {
  const { t } = useTranslation()
  const change = useAsset24HourChangeConversion(base, quote)
  const value = change ? formatPercentage(change, false, true, true) : NOTHING
  return <AssetValueRender value={t('Markets.assetValues.change', { change: value })} testID="dayChange" />
})

/** When a pair came to the exchange. */
export const AssetListDate = memo(({ base, quote }: ValueProps) => {
  const { t } = useTranslation()
  const launchTime = useParameterizedSelector(AssetPairLaunchTime, { assetPairId: base + quote })
  // The launch time is told in seconds; seconds() turns it into the milliseconds a date is made
  // from.
  const value = launchTime === NOTHING ? NOTHING : t('DATE_MED', { val: seconds(Number(launchTime)) })
  return <AssetValueRender value={value} testID="listDate" />
})

/**
 * Sort keys without an entry, such as 'volume' or 'price', fall back to AssetVolume.
 */
const VALUES: Partial<Record<MarketSortBy, typeof AssetVolume>> = {
  historicalVolatility: AssetVolatility,
  last24HrChange: Asset24Change,
  listDate: AssetListDate,
}

/** What a list of pairs is sorted by, told of one of them. */
export const AssetValue = ({ sortBy, ...props }: ValueProps & { sortBy: MarketSortBy }) => {
  const Value = VALUES[sortBy] ?? AssetVolume
  return <Value {...props} />
}
