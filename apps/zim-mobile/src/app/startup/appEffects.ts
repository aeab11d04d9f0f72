import type { Effect } from '@veltra/framework/effects'
import {
  appCurrencyChange$,
  onAccountPreferencesUpdated$,
  onRateApp$,
  onRegulatoryItemAcknowledgement$,
  onRemediationFlowsUpdated$,
  onSuccessfulTier3Verification$,
} from './account.effects'
import {
  fetchContentCardsOnAppStateChange$,
  refetchDocumentsOnAppStateChange$,
  refetchUserAccountOnAppStateChange$,
} from './foreground.effects'
import { systemStatus$, websocketV2FrontendErrorMonitoring$ } from './frontendFeed.effects'
import { assetLoadErrorAlert$, onAssetsEmpty$, onViewablePairsEmpty$ } from './marketsMissing.effects'
import {
  forgetPortfolio$,
  getPortfolioDetail$,
  getPortfolioSummary$,
  webSocketPortfolioSubscriptionManager$,
} from './portfolio.effects'
import { onLoadRequiredAppStartData$ } from './startData.effects'
import {
  appReady$,
  initialTickersLoad$,
  onAssetsLoaded$,
  onInitialAppLoad$,
  onStartSettled$,
  onTickersInitialized$,
} from './startup.effects'

export const appEffects: readonly Effect[] = [
  appCurrencyChange$,
  appReady$,
  fetchContentCardsOnAppStateChange$,
  forgetPortfolio$,
  getPortfolioDetail$,
  getPortfolioSummary$,
  initialTickersLoad$,
  onAccountPreferencesUpdated$,
  onAssetsEmpty$,
  onAssetsLoaded$,
  onInitialAppLoad$,
  onLoadRequiredAppStartData$,
  onRateApp$,
  onRegulatoryItemAcknowledgement$,
  onRemediationFlowsUpdated$,
  onStartSettled$,
  onSuccessfulTier3Verification$,
  assetLoadErrorAlert$,
  onTickersInitialized$,
  onViewablePairsEmpty$,
  refetchDocumentsOnAppStateChange$,
  refetchUserAccountOnAppStateChange$,
  systemStatus$,
  webSocketPortfolioSubscriptionManager$,
  websocketV2FrontendErrorMonitoring$,
]
