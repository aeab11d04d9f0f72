import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { TradeBalancesActions } from '@veltra/api/apiSlice'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { useRunMarkerOnce } from '@veltra/app-shared/performance/navigationMarks'
import { TimeToRender } from '@veltra/app-shared/performance/TimeToRender'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { Screen } from '@veltra/design/screen'
import { UnseenTitle } from '@veltra/design/screen/UnseenTitle'
import type { RootState } from '@veltra/framework/state'
import { OpenBundledPositionsPoller } from '@veltra/margin/positions/pollers'
import { hasSpotOpenBundledPositionsSelector } from '@veltra/margin/positions/selectors'
import { CountryWithMarginSelector } from '@veltra/market-data/pairs/pairFacts'
import { Routes } from '@veltra/navigation/Routes'
import { Slot } from '@veltra/navigation/slots'
import { createTopTabNavigator } from '@veltra/navigation/tabs/createTopTabNavigator'
import { ftueStepSelector } from '@veltra/orders/firstSteps/ftue'
import { userHasNotTradedSelector } from '@veltra/orders/firstSteps/milestones'
import { TradesHistoryScreen } from '../../history/screens/TradesHistoryScreen'
import { OpenOrdersScreen } from '../../openOrders/screens/OpenOrdersScreen'
import { FuturesLeveragePoller } from '../components/FuturesLeveragePoller'
import { TradingActivityTabsBar } from '../components/TradingActivityTabsBar'
import { TradingEmptyState } from '../components/TradingEmptyState'

const Tabs = createTopTabNavigator()

const OpenPositions = () => <Slot name="OpenPositionsScreen" />

/** The user has something to do before the first trade, and has never traded. */
const isBeforeFirstTradeSelector = (state: RootState) => {
  const step = ftueStepSelector(state)
  return !!step && step !== 'makeTrade' && userHasNotTradedSelector(state) === true
}

/** What open positions are worth, in the user's currency. */
const useTradeBalance = (isWanted: boolean) => {
  const { dispatch, getState } = useStore<RootState>()
  const quote = useSelector(quoteSelector)
  useEffect(() => {
    if (isWanted && hasSpotOpenBundledPositionsSelector(getState())) {
      dispatch(TradeBalancesActions.fetch(quote))
    }
  }, [dispatch, getState, isWanted, quote])
}

const TradingActivity = () => {
  useRunMarkerOnce(Routes.Trades)
  const hasMargin = useSelector(CountryWithMarginSelector)
  const isBeforeFirstTrade = useSelector(isBeforeFirstTradeSelector)
  const isTrading = useSelector(isAuthenticatedSelector) && !isBeforeFirstTrade
  useTradeBalance(isTrading && hasMargin)

  if (!isTrading) return <TradingEmptyState />
  return (
    <TimeToRender name={Routes.Trades} readyToInteract>
      <Screen>
        <Tabs.Navigator
          initialRouteName={Routes.Orders}
          backBehavior="initialRoute"
          tabBar={props => <TradingActivityTabsBar {...props} />}
        >
          <Tabs.Screen name={Routes.Orders} component={OpenOrdersScreen} />
          {hasMargin && <Tabs.Screen name={Routes.Positions} component={OpenPositions} />}
          <Tabs.Screen name={Routes.HistoricalTrades} component={TradesHistoryScreen} />
        </Tabs.Navigator>
        <OpenBundledPositionsPoller />
        <FuturesLeveragePoller />
      </Screen>
    </TimeToRender>
  )
}

/** All that the user trades and has traded, in tabs. */
export const TradingActivityNavigator = () => {
  const { t } = useTranslation()
  return (
    <>
      <UnseenTitle>{t('Tabs.Trading')}</UnseenTitle>
      <TradingActivity />
    </>
  )
}
