/*
 * Shows one trade as a TradingItem row and opens its details on a press. An instrument brings in
 * the futures market, whose price decimals and description are used for the row. The route the row
 * is shown on goes into the tracking and also helps to choose the details modal. Both the plain
 * component and a memoised one are exported.
 */
import { useRoute } from '@react-navigation/native'
import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { OrderSide } from '@veltra/api/enumerations'
import { trackEvent } from '@veltra/app-shared/tracking'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { onlySpacing, type SpacingProps } from '@veltra/design/styleUtils'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AssetPriceFormatter } from '@veltra/market-data/formatting/selectors'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useRowDate } from '../hooks/useFormattedOrderDate'
import { useOrderSize } from '../hooks/useOrderSize'
import { useTradingBadges } from '../hooks/useTradingBadges'
import { TradingItem } from './TradingItem'

export interface TradeHistoryItemProps extends SpacingProps {
  base: string
  quote: string
  price: string | number
  volume: string | number
  type: OrderSide
  /** Unix seconds. */
  time: string | number
  transactionId: string
  /**
   * Goes straight to the badges, with no isolated flag.
   */
  leverage?: string | number
  instrument?: string
  /**
   * Replaces the ID otherwise built from the side and the name of the base asset.
   */
  testID?: string
}

export const TradeHistoryItemComponent = ({
  base,
  quote,
  price,
  volume,
  type,
  time,
  transactionId,
  leverage,
  instrument,
  testID,
  ...spacingProps
}: TradeHistoryItemProps) => {
  const { t } = useTranslation()
  const { name: openedFrom } = useRoute()
  const { navigate } = useNavigation()
  // Looked up for spot trades too, since a hook cannot be skipped; their symbol is undefined.
  const future = useParameterizedSelector(futureInstrumentSelector, { symbol: instrument })
  const priceFormatter = useParameterizedSelector(AssetPriceFormatter, {
    base,
    quote,
    numDecimals: future?.priceDecimals,
  })

  const open = () => {
    const product = instrument ? 'futures' : 'spotMargin'
    trackEvent('Open trade details', { assetId: `${base}/${quote}`, openedFrom, product })
    // Both conditions are needed: a futures trade listed on another screen opens the general trade
    // modal, and so does a trade without an instrument inside the futures history. The result may
    // be the instrument's text, so it is used only as a condition.
    const isInFuturesHistory = instrument && openedFrom === Routes.FuturesTradesHistory
    navigate(isInFuturesHistory ? Routes.FuturesTradeHistoryDetailsModal : Routes.TradeHistoryDetailsModal, {
      transactionId,
      instrument,
    })
  }
  // Size, date and badges come from hooks called within the JSX, so no return may come before it.
  return (
    <TradingItem
      base={base}
      quote={quote}
      side={type}
      sideText={t(`OrderDetail.direction.${type}`)}
      size={useOrderSize({ pair: `${base}/${quote}`, size: volume })}
      price={priceFormatter.format(price)}
      date={useRowDate(time)}
      badges={useTradingBadges({ leverage })}
      marketDescription={future?.marketDescription}
      spacingProps={onlySpacing(spacingProps)}
      testID={testID ?? addTestID(`Order${t(type)}${getCommonAssetName(base)}`)}
      onPress={open}
    />
  )
}

/** A trade of the user in a list; a press opens it. */
export const TradeHistoryItem = memo(TradeHistoryItemComponent)
