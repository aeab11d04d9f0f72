import type { Effect } from '@veltra/framework/effects'
import { onApiOverrideEnabledChange$ } from '../override/override.effects'
import {
  appCurrencyChange$,
  onAccountPreferencesUpdated$,
  onNewTier$,
  onRemediationFlowsUpdated$,
} from './account.effects'
import { exchangeTime$ } from './exchangeTime.effects'
import {
  fetchContentCardsOnAppStateChange$,
  refetchDocumentsOnAppStateChange$,
  refetchUserAccountOnAppStateChange$,
} from './foreground.effects'
import { systemStatus$, websocketV2FrontendErrorMonitoring$ } from './frontendFeed.effects'
import { followOtherTabs$ } from './otherTabs.effects'
import {
  getPortfolioDetail$,
  getPortfolioSummary$,
  webSocketPortfolioSubscriptionManager$,
} from './portfolio.effects'
import { onLoadRequiredAppStartData$, onStartDataMissing$ } from './startData.effects'

export const appEffects: readonly Effect[] = [
  appCurrencyChange$,
  exchangeTime$,
  fetchContentCardsOnAppStateChange$,
  followOtherTabs$,
  getPortfolioDetail$,
  getPortfolioSummary$,
  onAccountPreferencesUpdated$,
  onApiOverrideEnabledChange$,
  onLoadRequiredAppStartData$,
  onNewTier$,
  onRemediationFlowsUpdated$,
  onStartDataMissing$,
  refetchDocumentsOnAppStateChange$,
  refetchUserAccountOnAppStateChange$,
  systemStatus$,
  webSocketPortfolioSubscriptionManager$,
  websocketV2FrontendErrorMonitoring$,
]
