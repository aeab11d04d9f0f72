/*
 * Shows one open position as a TradingItem row and decides where its presses lead. Prices, net
 * result, leverage and side arrive as raw props and are turned into finished texts and badges
 * here, with the decimals and description of the futures market where an instrument is given.
 * usePresses works from the same props and supplies the two press handlers, which are spread onto
 * the row. The memoised export wraps the plain component, so a parent's render with shallowly
 * equal props does not draw the row again.
 */
import { useRoute } from '@react-navigation/native'
import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import type { OrderSide } from '@veltra/api/enumerations'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { AssetFormatter, AssetPriceFormatter } from '@veltra/market-data/formatting/selectors'
import { signGain } from '@veltra/app-shared/formatting/signGain'
import { trackEvent } from '@veltra/app-shared/tracking'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { onlySpacing, type SpacingProps } from '@veltra/design/styleUtils'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useOrderSize } from '../hooks/useOrderSize'
import { useTradeItemLeverageInfo } from '../hooks/useTradeItemLeverageInfo'
import { useTradingBadges } from '../hooks/useTradingBadges'
import { TradingItem } from './TradingItem'

export interface OpenPositionItemProps extends SpacingProps {
  /**
   * Identifies the market for navigation and tracking; the size and the formatters go by base and
   * quote instead.
   */
  pair: string
  base: string
  quote: string
  type: OrderSide
  volume: string
  averagePrice: string
  /**
   * Profit or loss in the quote asset; it also sets the tone of the percentage.
   */
  net: string
  /**
   * Shown exactly as given, so the caller has to format it.
   */
  profitAndLoss: string
  leverage: string | number
  /** Sums up several positions of one market. */
  isBundledPosition?: boolean
  /** Of one position among several. */
  transactionId?: string
  instrument?: string
}

/**
 * Has to be called on each render, as it reads the route and the navigation through hooks.
 */
const usePresses = ({ pair, isBundledPosition, transactionId, instrument }: OpenPositionItemProps) => {
  const { name: openedFrom } = useRoute()
  const { navigate } = useNavigation()
  const market = { assetPairId: pair }
  const openDetails = () => {
    // Tested first, so a bundled row opens the navigator even when it also has an instrument.
    if (isBundledPosition)
      return navigate(Routes.OpenPositionNavigator, { screen: Routes.OpenPositionDetails, params: market })
    // Either of the two is enough to pick out a single position; a row with neither is opened by
    // its pair alone, below.
    if (transactionId || instrument)
      return navigate(Routes.OpenSinglePositionDetail, { ...market, transactionId, instrument })
    return navigate(Routes.OpenSingleBundledPositionDetail, market)
  }
  // A row with a transactionId gets no long press, so the action sheet opens just for rows without
  // one.
  return {
    onPress: () => {
      const product = instrument ? 'futures' : 'spotMargin'
      trackEvent('Open position details', { assetId: pair, product, openedFrom })
      openDetails()
    },
    onLongPress: transactionId
      ? undefined
      : () => navigate(Routes.PositionActionSheet, { ...market, instrument }),
  }
}

export const OpenPositionItemComponent = (props: OpenPositionItemProps) => {
  const {
    pair: _pair,
    base,
    quote,
    type,
    volume,
    averagePrice,
    net,
    profitAndLoss,
    leverage,
    isBundledPosition: _isBundledPosition,
    transactionId: _transactionId,
    instrument,
    ...spacingProps
  } = props
  const { t } = useTranslation()
  // Without an instrument there may be no future, hence the optional reads of its decimals and
  // description below.
  const future = useParameterizedSelector(futureInstrumentSelector, { symbol: instrument })
  const priceFormatter = useParameterizedSelector(AssetPriceFormatter, {
    base,
    quote,
    numDecimals: future?.priceDecimals,
  })
  const valueFormatter = useParameterizedSelector(AssetFormatter, {
    assetId: quote,
    decimalPrecision: 'display_decimals',
    shouldTruncate: true,
  })
  const { isIsolated, displayLeverage } = useTradeItemLeverageInfo({ instrument, leverage })
  // Also part of the test ID, so a changed translation changes that ID too.
  const sideText = t(`Trades.Positions.side-${type}`)
  const tone = Number(net) > 0 ? 'positive' : 'negative'
  // Several hooks are called inside this JSX, so an early return above it would break React's
  // fixed order of hooks.
  return (
    <TradingItem
      base={base}
      quote={quote}
      side={type}
      sideText={sideText}
      size={useOrderSize({ pair: `${base}/${quote}`, size: volume })}
      price={priceFormatter.format(averagePrice)}
      value={`${signGain(valueFormatter.format(net))} ${getCommonAssetName(quote)}`}
      valueTone={tone}
      percentageText={profitAndLoss}
      percentageTone={tone}
      badges={useTradingBadges({ leverage: displayLeverage, isIsolated })}
      marketDescription={future?.marketDescription}
      spacingProps={onlySpacing(spacingProps)}
      testID={addTestID(`Order${sideText}`)}
      {...usePresses(props)}
    />
  )
}

/** An open position in a list; a press opens it, and a long one what can be done with it. */
export const OpenPositionItem = memo(OpenPositionItemComponent)
