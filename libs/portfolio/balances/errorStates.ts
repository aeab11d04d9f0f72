import { balancesErrorSelector, tickersHasBeenInitialized, TradeBalancesActions } from '@veltra/api/apiSlice'
import { websocketV2FrontendErrorSelector } from '@veltra/app-shared/appState/selectors'
import {
  appErrorStatesEnabledSelector,
  portfolioOnWebSocketEnabledSelector,
} from '@veltra/app-shared/flags/featureSelectors'
import { portfolioBalanceEarnHasErrorSelector } from '@veltra/earn/selectors'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { hasFuturesAccountSelector } from '@veltra/futures/slice/access'
import { errorForBundledPositionsSelector } from '@veltra/margin/positions/selectors'
import { futuresErrorSelector } from '@veltra/market-data/futures'
import { futuresOverallStatusSelector, futuresStatusSelector } from '@veltra/market-data/futuresHealth'
import { loadTickers } from '@veltra/market-data/tickers/actions'
import { loadAccountSettings } from '@veltra/user-account/actions'
import { accountSettingsLoadedSelector } from '@veltra/user-account/identity'
import { apiErrorFromContextSelector, userNftBalancesErrorSelector } from './selectors'

// Whether the last load of a part of the portfolio has failed. What was known before stays in sight.

export const haveBalancesFailedSelector = (state: RootState) =>
  portfolioOnWebSocketEnabledSelector(state)
    ? !!websocketV2FrontendErrorSelector(state)
    : !!balancesErrorSelector(state)

/** Without prices nothing can be valued. */
export const havePricesFailedSelector = (state: RootState) =>
  !tickersHasBeenInitialized(state) && getLoading(state, loadTickers).hasFailed
export const spotValueHasErrorSelector = (state: RootState) =>
  haveBalancesFailedSelector(state) || havePricesFailedSelector(state)
export const earnValueHasErrorSelector = (state: RootState) =>
  portfolioBalanceEarnHasErrorSelector(state) || havePricesFailedSelector(state)

/** Of the margin account, on which the value of the portfolio doesn't depend. */
export const marginAccountHasErrorSelector = (state: RootState) =>
  !!apiErrorFromContextSelector(state, { context: TradeBalancesActions.fetch.type })
export const havePositionsFailedSelector = (state: RootState) => !!errorForBundledPositionsSelector(state)

export const haveNftsFailedSelector = (state: RootState) => userNftBalancesErrorSelector(state) !== null

/** The venue tells nothing of the user's account then. */
export const futuresIsOfflineSelector = (state: RootState) =>
  futuresOverallStatusSelector(state) === 'offline' ||
  futuresStatusSelector(state).tradeWebsocket === 'maintenance'
/** Only the settings of the account tell whether there can be a futures wallet. */
const isFuturesAccessUnknownSelector = (state: RootState) =>
  hasFuturesAccountSelector(state) === null &&
  !accountSettingsLoadedSelector(state) &&
  getLoading(state, loadAccountSettings).hasFailed
export const portfolioBalanceFuturesHasErrorSelector = (state: RootState) => {
  const { futuresSignIn, websocket } = futuresErrorSelector(state)
  return (
    !!futuresSignIn || !!websocket || futuresIsOfflineSelector(state) || isFuturesAccessUnknownSelector(state)
  )
}

// Whether a section is marked as wrong. The spot balances only count where the flag asks for errors.

export const BalancesHasErrors = (state: RootState) =>
  !!balancesErrorSelector(state) || marginAccountHasErrorSelector(state)

const hasFeedError = (state: RootState) => !!websocketV2FrontendErrorSelector(state)
const isSpotMarked = (state: RootState) =>
  appErrorStatesEnabledSelector(state) && (hasFeedError(state) || BalancesHasErrors(state))
const areFuturesMarked = (state: RootState) =>
  isSpotMarked(state) || portfolioBalanceFuturesHasErrorSelector(state)

export const portfolioBalanceSpotHasErrorSelector = isSpotMarked
export const portfolioBalanceParachainsHasErrorSelector = isSpotMarked
export const portfolioAllocationsHasErrorSelector = isSpotMarked
export const portfolioSpotAssetsHasErrorSelector = isSpotMarked
export const portfolioBalanceMarginHasErrorSelector = (state: RootState) =>
  isSpotMarked(state) || havePositionsFailedSelector(state)
export const portfolioBalanceNFTHasErrorSelector = (state: RootState) =>
  isSpotMarked(state) || haveNftsFailedSelector(state)
export const portfolioFuturesBreakdownHasErrorSelector = areFuturesMarked
export const portfolioFuturesCollateralAssetsHasErrorSelector = areFuturesMarked
export const portfolioEarnPendingTransactionsHasErrorSelector = portfolioBalanceEarnHasErrorSelector
export const portfolioEarnStakingAllocationHasErrorSelector = (state: RootState) =>
  isSpotMarked(state) || portfolioBalanceEarnHasErrorSelector(state)

/** Of the whole portfolio. The exchange's own figures depend on their feed alone. */
export const portfolioBalanceHasAnyErrorSelector = (state: RootState) => {
  if (!appErrorStatesEnabledSelector(state)) return false
  if (portfolioOnWebSocketEnabledSelector(state)) return hasFeedError(state)
  return (
    areFuturesMarked(state) ||
    havePositionsFailedSelector(state) ||
    haveNftsFailedSelector(state) ||
    portfolioBalanceEarnHasErrorSelector(state)
  )
}
