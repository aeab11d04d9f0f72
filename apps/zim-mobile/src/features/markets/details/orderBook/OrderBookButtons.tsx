import { memo, useEffect, useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { PlusMinusMenuButton } from '@veltra/common-components/PlusMinusMenuButton'
import { Button } from '@veltra/design/button'
import { ContextMenuButton } from '@veltra/design/context-menu'
import { Layout } from '@veltra/design/layout'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import {
  setOrderBookAggregationInterval,
  setOrderBookVolumeFormat,
} from '@veltra/market-data/assetPairDetails/actions'
import { getOrderBookVolumeFormatSelector } from '@veltra/market-data/assetPairDetails/fields'
import {
  GetOrderBookAggregationIntervals,
  orderBookSelectedAggregationIntervalSelector,
} from '@veltra/market-data/assetPairDetails/orderBookSteps'
import type { OrderBookVolumeFormat } from '@veltra/market-data/assetPairDetails/state'
import { getProduct } from '../product'
import { useOrderBookBidAsk } from './useOrderBookBidAsk'

interface OrderBookButtonsProps {
  base: string
  quote: string
  instrument?: string
}

const trackChange = (change: { aggregation: string } | { volume: string }, instrument?: string) =>
  trackEvent('Market details - Book view changed', { ...change, product: getProduct(!!instrument) })

/** The first best ask of the book. It stays, and so do the steps that are offered while the price moves. */
const useFirstAsk = ({ base, quote, instrument }: OrderBookButtonsProps) => {
  const { ask, isOn, stop } = useOrderBookBidAsk(base, quote, instrument)
  useEffect(() => {
    if (ask && isOn) stop()
  })
  return ask
}

const useAggregation = (market: OrderBookButtonsProps) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { instrument } = market
  const assetPairId = market.base + market.quote
  const ask = useFirstAsk(market)
  const intervals = useParameterizedSelector(GetOrderBookAggregationIntervals, { assetPairId, ask })
  const chosen = useParameterizedSelector(orderBookSelectedAggregationIntervalSelector, {
    assetPairId,
    ask,
    instrument,
  })
  const options = useMemo(
    () => [{ id: '', label: t('Shared.none') }, ...intervals.map(id => ({ id, label: id }))],
    [t, intervals],
  )
  const position = Math.max(
    0,
    options.findIndex(({ id }) => Number(id) === chosen),
  )
  const handleAggregationChange = (aggregation: string) => {
    trackChange({ aggregation }, instrument)
    dispatch(setOrderBookAggregationInterval(assetPairId, instrument, Number(aggregation)))
  }
  const chooseAt = (index: number) => {
    const option = options[index]
    if (option) handleAggregationChange(option.id)
  }
  return {
    options,
    selected: options[position]?.id ?? '',
    onChange: handleAggregationChange,
    onDecreasePress: () => chooseAt(position - 1),
    onIncreasePress: () => chooseAt(position + 1),
  }
}

const VOLUME_FORMATS = { individual: 'single', cumulative: 'cumulative' } as const

const VolumeFormatButton = ({ instrument }: { instrument?: string }) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const value = useSelector(getOrderBookVolumeFormatSelector)
  const getLabel = (format: OrderBookVolumeFormat) =>
    t(`AssetPairDetails.OrderBookOptions.order-book-display.book-volume-format-${VOLUME_FORMATS[format]}`)
  const handleVolumeFormatChange = (volume: OrderBookVolumeFormat) => {
    trackChange({ volume }, instrument)
    dispatch(setOrderBookVolumeFormat(volume))
  }
  return (
    <ContextMenuButton
      items={(['individual', 'cumulative'] as const).map(id => ({ id, label: getLabel(id) }))}
      value={value}
      onChange={handleVolumeFormatChange}
    >
      <Button emphasis="medium" size="sm" tone="neutral" text={getLabel(value)} />
    </ContextMenuButton>
  )
}

/** How prices are gathered, and whose volume a row tells. */
export const OrderBookButtons = memo((market: OrderBookButtonsProps) => (
  <Layout horizontal align="center" justify="between" spacingHorizontal={4}>
    <PlusMinusMenuButton {...useAggregation(market)} />
    <VolumeFormatButton instrument={market.instrument} />
  </Layout>
))
