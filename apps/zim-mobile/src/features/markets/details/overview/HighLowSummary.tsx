import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { ListSummaryItem } from '@veltra/common-components/info-rows/ListSummaryItem'
import { Divider } from '@veltra/design/divider'
import { Text } from '@veltra/design/text'
import { updateFuturesMarket1wOhlcSummary } from '@veltra/futures/slice/actions'
import { update1wSummary } from '@veltra/market-data/assetPairDetails/actions'
import { useMarketParams } from '../hooks/useMarketParams'
import { usePriceFormatter } from '../hooks/usePriceFormatter'
import { useSummaries } from '../hooks/useSummaries'
import { getWiderRange } from './getWiderRange'
import { useWeekFailure } from './useWeekFailure'
import { ValueRow } from './ValueRow'

/** The candles of the week don't reach up to now, but the range of the day does. */
const useWidenWeek = () => {
  const dispatch = useDispatch()
  const { baseSymbol, quoteSymbol, instrument } = useMarketParams()
  const { day, week } = useSummaries()
  const assetPairId = baseSymbol + quoteSymbol
  const { low, high } = getWiderRange(week, day)
  useEffect(() => {
    const change = { ...(low && { low }), ...(high && { high }) }
    if (Object.keys(change).length === 0) return
    dispatch(
      instrument
        ? updateFuturesMarket1wOhlcSummary(instrument, change)
        : update1wSummary({ assetPairId, summary: change }),
    )
  }, [dispatch, instrument, assetPairId, low, high])
}

export const HighLowSummary = () => {
  const { t } = useTranslation()
  const quote = getCommonAssetName(useMarketParams().quoteSymbol)
  const formatter = usePriceFormatter()
  const { day, week } = useSummaries()
  useWidenWeek()
  const { hasFailed, retry } = useWeekFailure()

  const write = (price?: number) => {
    if (price === undefined && !hasFailed) return undefined
    return price ? `${formatter.format(price)} ${quote}` : t('AssetPairDetails.Header.noValueChange')
  }
  return (
    <>
      <Divider spacingBottom={4} />
      <ValueRow splitValue label={t('AssetPairDetails.Overview.24HVolLow')} value={write(day?.low)} />
      <ValueRow splitValue label={t('AssetPairDetails.Overview.24HVolHigh')} value={write(day?.high)} />
      {hasFailed ? (
        <ListSummaryItem
          label={t('AssetPairDetails.Overview.weekFailed')}
          value={
            <Text tone="brand" accessibilityRole="button" onPress={retry}>
              {t('AssetPairDetails.OHLC.reload')}
            </Text>
          }
        />
      ) : (
        <>
          <ValueRow splitValue label={t('AssetPairDetails.Overview.1WVolLow')} value={write(week?.low)} />
          <ValueRow splitValue label={t('AssetPairDetails.Overview.1WVolHigh')} value={write(week?.high)} />
        </>
      )}
    </>
  )
}
