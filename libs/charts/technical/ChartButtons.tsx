/*
 * Renders the row of buttons that set a market chart's time frame, type, studies and overlays, and
 * that enlarge it. The current choices come from the Redux store and go back to it as actions, so
 * the component keeps no state of its own. The time frame and the studies are looked up for the
 * market that useMarket gives, while type, overlays and expansion are read without it. Changes
 * other than those to the overlays also send a tracking event.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { priceAlertsEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { trackEvent } from '@veltra/app-shared/tracking'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { Button } from '@veltra/design/button'
import { ContextMenuButton } from '@veltra/design/context-menu'
import { IconButton } from '@veltra/design/icon-button'
import { CandleChart } from '@veltra/design/icons/CandleChart'
import { Expand } from '@veltra/design/icons/Expand'
import { Eye } from '@veltra/design/icons/Eye'
import { LineChart } from '@veltra/design/icons/LineChart'
import { LineChartAxis } from '@veltra/design/icons/LineChartAxis'
import { Maximize } from '@veltra/design/icons/Maximize'
import { Minimize } from '@veltra/design/icons/Minimize'
import { Upload } from '@veltra/design/icons/Upload'
import { Layout } from '@veltra/design/layout'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import {
  assetPairChatIndicatorsSelector,
  assetPairDetailSelectedTimeFrameIdSelector,
  chartExpandedSelector,
  chartTypeSelector,
  intervals,
  onChartsSelector,
  setAssetPairDetailsTimeFrame,
  setChartExpanded,
  setChartIndicators,
  setChartType,
  setOnCharts,
  type ChartType,
  type OnChart,
  type TimeFrameId,
} from '@veltra/market-data/assetPairDetails'
import { assetPairFromAssetPairId } from '@veltra/market-data/pairs/pairFacts'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useChartHistoricTrades } from './hooks/useChartHistoricTrades'
import { useMarket } from './useMarket'

/**
 * The look that the buttons share; as const keeps the literal types instead of widening them to
 * string.
 */
const BUTTON = { emphasis: 'medium', tone: 'neutral', size: 'sm' } as const

/**
 * The menu runs through the keys of intervals back to front, so their order there decides the
 * order here. Reversing touches only the new array from Object.keys.
 */
const TIME_FRAMES = (Object.keys(intervals) as TimeFrameId[]).reverse()

/**
 * The Record type demands an icon for each chart type, so a new type doesn't compile until it is
 * added here. The keys also make up the type menu, in this order.
 */
const CHART_TYPES: Readonly<Record<ChartType, typeof LineChart>> = {
  candles: CandleChart,
  line: LineChart,
  bar: CandleChart,
  hollowcandles: CandleChart,
  heikinashi: CandleChart,
  area: LineChart,
  baseline: LineChart,
}

/** By the names that the chart page knows. */
const STUDIES = {
  'Relative Strength Index': 'rsi',
  'Moving Average 9': 'ma9',
  'Moving Average 20': 'ma20',
  'Moving Average 50': 'ma50',
  MACD: 'macd',
  '52 Week High/Low': '52week',
  'Bollinger Bands': 'bollinger',
  Stochastic: 'stochastic',
  'EMA Cross': 'emaCross',
  'Moving Average Exponential': 'movingAverageExponential',
  'Accelerator Oscillator': 'acceleratorOscillator',
} as const

/** What the user has at the market. */
const OVERLAYS: Readonly<Record<OnChart, string>> = {
  orders: 'activeOrders',
  trades: 'historicalOrders',
  alerts: 'priceAlerts',
}

/**
 * Object.keys returns plain strings, and the cast restores the key type. That holds only while a
 * table has no keys beyond those in its type.
 */
const keysOf = <Key extends string>(table: Readonly<Record<Key, unknown>>) => Object.keys(table) as Key[]

/** How the chart of a market looks, and what it shows. */
export const ChartButtons = ({ isLandscape = false }: { isLandscape?: boolean }) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { navigate, goBack } = useNavigation()
  const { base, quote, instrument, assetPairId } = useMarket()
  const timeFrame = useParameterizedSelector(assetPairDetailSelectedTimeFrameIdSelector, {
    base,
    quote,
    instrument,
  })
  const studies = useParameterizedSelector(assetPairChatIndicatorsSelector, { assetPairId, instrument })
  // Only its presence matters here: historic trades stay disabled until the pair is known.
  const pair = useParameterizedSelector(assetPairFromAssetPairId, { assetPairId })
  const chartType = useSelector(chartTypeSelector)
  const overlays = useSelector(onChartsSelector)
  const isSignedIn = useSelector(isAuthenticatedSelector)
  const hasAlerts = useSelector(priceAlertsEnabledSelector)
  const isExpanded = useSelector(chartExpandedSelector)
  // Used for tracking alone: a market with an instrument is reported as futures, one without as
  // spotMargin.
  const product = instrument ? 'futures' : 'spotMargin'

  // A hook can't be called conditionally, so the condition goes in as enabled: the pair is known
  // and the user has chosen the trades overlay.
  useChartHistoricTrades({ base, quote, enabled: !!pair && overlays.includes('trades') })

  const changeTimeFrame = (id: TimeFrameId) => {
    // Choosing the current time frame again neither tracks nor dispatches anything.
    if (id === timeFrame) return
    trackEvent('Market details - Chart view changed', { timeframe: id, product })
    dispatch(setAssetPairDetailsTimeFrame(id, base, quote, instrument))
  }
  const changeType = (type: ChartType) => {
    if (type === chartType) return
    // Shares its event name with the time frame; the property, type or timeframe, tells the two
    // apart.
    trackEvent('Market details - Chart view changed', { type, product })
    dispatch(setChartType(type))
  }
  // The menu hands over the whole new selection rather than the one entry that was tapped, so what
  // changed has to be found by comparison.
  const changeStudies = (chosen: readonly string[]) => {
    dispatch(setChartIndicators(assetPairId, instrument, chosen))
    // The dispatch above doesn't alter studies, which is this render's value and still holds the
    // former selection. Going from MACD to MACD and Stochastic leaves only Stochastic as added.
    const added = chosen.filter(name => !studies.includes(name))
    const removed = studies.filter(name => !chosen.includes(name))
    // Additions take precedence; a removal is reported when nothing was added. The name is a list
    // in either case.
    const [event, name] = added.length > 0 ? ['Added', added] : ['Removed', removed]
    trackEvent(`Market details - Chart indicator ${event}`, { pair: assetPairId, product, name })
  }
  const toggleExpanded = () => {
    // isExpanded is the state before the press, so its negation is the new state in both the event
    // and the action.
    trackEvent('Market details - Chart expanded', { chartExpanded: !isExpanded })
    dispatch(setChartExpanded(!isExpanded))
  }
  const openFullChart = () => {
    trackEvent('Market details - Full screen chart launched', { pair: assetPairId, product })
    // The symbols travel under the route's own parameter names, along with the instrument, which
    // may be absent.
    navigate(Routes.AssetPairFullChart, {
      baseSymbol: base,
      quoteSymbol: quote,
      instrument,
    })
  }

  // The overlay menu needs a signed-in user, and its alerts entry needs the feature flag as well.
  // In landscape the expand button goes, together with the flexible space that pushes the last
  // buttons to the right, and the full-screen button leads back instead of opening the route.
  return (
    <Layout horizontal align="center" gap={2}>
      <ContextMenuButton
        accessibilityLabel={`${t('MarketDetails.chartView.timeFrame')}: ${t(intervals[timeFrame].name)}`}
        items={TIME_FRAMES.map(id => ({ id, label: t(intervals[id].name) }))}
        value={timeFrame}
        onChange={changeTimeFrame}
      >
        <Button {...BUTTON} text={t(intervals[timeFrame].name)} />
      </ContextMenuButton>
      <ContextMenuButton
        accessibilityLabel={t('MarketDetails.chartView.type')}
        items={keysOf(CHART_TYPES).map(id => ({ id, label: t(`MarketDetails.chartType.${id}`) }))}
        value={chartType}
        onChange={changeType}
      >
        <IconButton {...BUTTON} icon={CHART_TYPES[chartType]} />
      </ContextMenuButton>
      <ContextMenuButton
        multiselect
        accessibilityLabel={t('MarketDetails.chartView.studies')}
        items={keysOf(STUDIES).map(id => ({
          id: id as string,
          label: t(`MarketDetails.chartIndicators.${STUDIES[id]}`),
        }))}
        value={studies}
        onChange={changeStudies}
      >
        <IconButton {...BUTTON} icon={LineChartAxis} />
      </ContextMenuButton>
      {isSignedIn && (
        <ContextMenuButton
          multiselect
          accessibilityLabel={t('MarketDetails.chartView.overlays')}
          items={keysOf(OVERLAYS)
            .filter(id => id !== 'alerts' || hasAlerts)
            .map(id => ({ id, label: t(`MarketDetails.onCharts.${OVERLAYS[id]}`) }))}
          value={overlays}
          onChange={chosen => dispatch(setOnCharts(chosen as OnChart[]))}
        >
          <IconButton {...BUTTON} icon={Eye} />
        </ContextMenuButton>
      )}
      {!isLandscape && (
        <>
          <View style={{ flex: 1 }} />
          <IconButton
            {...BUTTON}
            icon={isExpanded ? Upload : Expand}
            accessibilityLabel={t(`MarketDetails.chartView.${isExpanded ? 'collapse' : 'expand'}`)}
            onPress={toggleExpanded}
          />
        </>
      )}
      <IconButton
        {...BUTTON}
        icon={isLandscape ? Minimize : Maximize}
        accessibilityLabel={t('MarketDetails.chartView.full')}
        onPress={isLandscape ? goBack : openFullChart}
      />
    </Layout>
  )
}
