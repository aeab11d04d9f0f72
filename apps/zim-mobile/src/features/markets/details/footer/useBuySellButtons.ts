import { useSelector, useStore } from 'react-redux'
import type { OrderSide } from '@veltra/api/enumerations'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import type { RootState } from '@veltra/framework/state'
import { setFuturesOrderFormTradeSide } from '@veltra/futures/orderForm/actions'
import { activeFuturesCreateOrderTradeSideSelector } from '@veltra/futures/orderForm/selectors'
import { isFuturesFTUERestrictedSelector, knownFuturesAccountSelector } from '@veltra/futures/slice/access'
import { setShowTradeTicket } from '@veltra/market-data/assetPairDetails/actions'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { ftueStepSelector } from '@veltra/orders/firstSteps/ftue'
import { isStarterTierSelector } from '@veltra/onboarding/state/tierSelectors'
import { kycTradingStateSelector } from '@veltra/onboarding/ukFinProm/tradingState'
import { useKycTradeNavigation } from '@veltra/onboarding/useKycTradeNavigation'
import { setTradeType } from '@veltra/order-form/draft/actions'
import { tradeTypeSelector } from '@veltra/order-form/draft/selectors'
import { useIsOrderButtonDisabled } from '@veltra/orders/hooks/useIsOrderButtonDisabled'
import { shouldOpenTradeFTUEPanel } from '@veltra/orders/shouldOpenTradeFTUEPanel'
import { portfolioBalanceFuturesHasErrorSelector } from '@veltra/portfolio/balances/errorStates'
import { hasNoBalancesSelector } from '@veltra/portfolio/balances/selectors'
import { useBalancesConversionFunctions } from '@veltra/portfolio/hooks/useBalancesConversionFunctions'
import { useFuturesBalance } from '@veltra/portfolio/hooks/useFuturesBalance'
import { useSentUnderWay } from '@veltra/portfolio/hooks/useMoneyUnderWay'
import { getProduct } from '../product'
import { getTradeEntry, type TradeEntry } from './getTradeEntry'
import { useMarketParams } from '../hooks/useMarketParams'

const OPENED_FROM = { openedFrom: 'market details buy/sell button' }
const PRESSED = { buy: 'Market details - Buy pressed', sell: 'Market details - Sell pressed' }

const hasFirstStepsSelector = (state: RootState) =>
  shouldOpenTradeFTUEPanel(ftueStepSelector(state), isStarterTierSelector(state))

/** Null while it isn't known, and while the first funds are on their way. */
const useFuturesFunds = () => {
  const funds = useFuturesBalance(useBalancesConversionFunctions({ useOwnedAssets: true }))?.value ?? null
  const isUnderWay = useSentUnderWay().length > 0
  return funds === 0 && isUnderWay ? null : funds
}

const useTradeEntry = (isFutures: boolean) =>
  getTradeEntry({
    isFutures,
    hasFirstSteps: useSelector(hasFirstStepsSelector),
    hasNoBalances: useSelector(hasNoBalancesSelector),
    hasNothingToTrade: useIsOrderButtonDisabled(),
    hasFuturesAccount: useSelector(knownFuturesAccountSelector),
    isFuturesOutOfReach: useSelector(portfolioBalanceFuturesHasErrorSelector),
    mayNotStartFutures: useSelector(isFuturesFTUERestrictedSelector),
    futuresFunds: useFuturesFunds(),
  })

/** Shows the order form with this side. A side that is set already is left alone, as setting it empties the form. */
const useShowOrderForm = () => {
  const { dispatch, getState } = useStore<RootState>()
  const { baseSymbol, quoteSymbol, instrument } = useMarketParams()
  const getSide = instrument ? activeFuturesCreateOrderTradeSideSelector : tradeTypeSelector
  const setSide = (side: OrderSide) =>
    instrument ? setFuturesOrderFormTradeSide(instrument, side) : setTradeType(baseSymbol + quoteSymbol, side)
  return (side: OrderSide) => {
    if (getSide(getState()) !== side) dispatch(setSide(side))
    dispatch(setShowTradeTicket(true))
  }
}

/** What the buttons to buy and sell do for this user and this market. */
export const useBuySellButtons = ({ instrument }: { instrument?: string }) => {
  const isFutures = !!instrument
  const { navigate } = useNavigation()
  const { isTradingBlocked, navigateToKycFlow } = useKycTradeNavigation()
  const showOrderForm = useShowOrderForm()
  const { opens, isDisabled } = useTradeEntry(isFutures)
  // A press tells what the user has to wait for.
  const hasReason = useSelector(kycTradingStateSelector) !== 'active'

  const unlessBlocked = (go: () => void) => (isTradingBlocked() ? navigateToKycFlow() : go())
  const entries: Record<TradeEntry, (side: OrderSide) => void> = {
    firstSteps: () => navigate(Routes.FTUEPanel),
    orderForm: side => {
      trackEvent(PRESSED[side], { product: getProduct(isFutures) })
      showOrderForm(side)
    },
    restricted: () => {
      trackEvent('Futures Restricted opened', OPENED_FROM)
      navigate(Routes.FuturesRestrictedPanel)
    },
    getStarted: () => {
      trackEvent('Futures Get started opened', OPENED_FROM)
      unlessBlocked(() => navigate(Routes.FuturesFTUE))
    },
    deposit: () => navigate(Routes.FuturesDepositFundsPanel),
    transfer: () => unlessBlocked(() => navigate(Routes.FuturesTransferFundsPanel)),
  }
  return {
    isDisabled: isDisabled && !hasReason,
    onBuyPress: () => entries[opens]('buy'),
    onSellPress: () => entries[opens]('sell'),
  }
}
