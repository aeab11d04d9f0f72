import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { createStack } from '@veltra/navigation/createStack'
import { BasicModalLayout, CardLayout, FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'
import { FeesInfoScreen } from '../../features/account'
import { StakingNextRewardPanel } from '../../features/earn'
import { FundingInfoPanel } from '../../features/funding'
import {
  FuturesChangeIsolatedMargin,
  FuturesOrderConfirmation,
  HistoricalFundingRatesScreen,
} from '../../features/futures'
import {
  MarginEligibilityApprovedPanel,
  MarginEligibilityRejectedPanel,
  NotVerifiedForMarginElibilityPanel,
} from '../../features/margin'
import { AssetPairFullChart, MarketDetails } from '../../features/markets'
import { NotificationCenterStackComponent } from '../../features/notifications'
import { FTUEPanel, VerificationDeeplinkView } from '../../features/onboarding'
import {
  AvailableToTradePanel,
  DeepLinkHistoricalOrderDetail,
  ExpirationDatePanel,
  MarginTermsPanel,
  OrderConfirmationPanel,
  ProjectedStatePanel,
} from '../../features/orders'
import {
  DeepLinkLedgerEntryDetail,
  PortfolioAssetLedgerEntryDetailContainer,
  PortfolioFuturesAccountLogEntryPanel,
  PortfolioHistoryFilters,
  PortfolioHistoryFiltersFuturesPanel,
  StakedAssetPanel,
} from '../../features/portfolio'
import { InAppSupportWelcome } from '../../features/support'
import { useFirstTimeSignInFlow } from '../hooks/useFirstTimeSignInFlow'
import { MainTabsStack } from './MainTabsStack'

const FULL_SCREEN: NativeStackNavigationOptions = { presentation: 'fullScreenModal', orientation: 'portrait' }

/** Whatever any tab can open above the tab bar. */
const Stack = createStack(Routes.Root, [
  [Routes.Main, MainTabsStack],
  [Routes.NotificationCenter, NotificationCenterStackComponent, BasicModalLayout],
  [Routes.LedgerEntryDetail, PortfolioAssetLedgerEntryDetailContainer, PanelLayout],
  [Routes.FuturesLedgerEntryDetail, PortfolioFuturesAccountLogEntryPanel, PanelLayout],
  [Routes.StakingNextReward, StakingNextRewardPanel, PanelLayout],
  [Routes.AssetPairDetails, MarketDetails],
  [Routes.HistoricalFundingRates, HistoricalFundingRatesScreen, CardLayout],
  [Routes.OrderConfirmation, OrderConfirmationPanel, PanelLayout],
  [Routes.FuturesOrderConfirmation, FuturesOrderConfirmation, PanelLayout],
  [Routes.FuturesChangeIsolatedMarginPanel, FuturesChangeIsolatedMargin, PanelLayout],
  [Routes.AssetPairFullChart, AssetPairFullChart, { orientation: 'landscape' }],
  [Routes.ExpirationDatePanel, ExpirationDatePanel, PanelLayout],
  [Routes.MarginTermsPanel, MarginTermsPanel, PanelLayout],
  [Routes.AvailableToTradePanel, AvailableToTradePanel, PanelLayout],
  [Routes.ProjectedStatePanel, ProjectedStatePanel, PanelLayout],
  [Routes.InAppSupportWelcome, InAppSupportWelcome, PanelLayout],
  [Routes.PortfolioHistoryFilters, PortfolioHistoryFilters, PanelLayout],
  [Routes.PortfolioHistoryFuturesFilters, PortfolioHistoryFiltersFuturesPanel, PanelLayout],
  [Routes.MarginEligibilityApprovedPanel, MarginEligibilityApprovedPanel, PanelLayout],
  [Routes.MarginEligibilityRejectedPanel, MarginEligibilityRejectedPanel, PanelLayout],
  [Routes.NotVerifiedForMarginElibilityPanel, NotVerifiedForMarginElibilityPanel, PanelLayout],
  [Routes.FTUEPanel, FTUEPanel, PanelLayout],
  [Routes.VerificationDeeplinkingView, VerificationDeeplinkView, FULL_SCREEN],
  [Routes.StakedAssetPanel, StakedAssetPanel, PanelLayout],
  [Routes.FeesInfo, FeesInfoScreen, CardLayout],
  [Routes.FundingInfoPanel, FundingInfoPanel, PanelLayout],
  [Routes.DeepLinkHistoricalOrderDetail, DeepLinkHistoricalOrderDetail, FullScreenLayout],
  [Routes.DeepLinkLedgerEntryDetail, DeepLinkLedgerEntryDetail, { ...FULL_SCREEN, animation: 'none' }],
])

export const ModalStackComponent = () => {
  useFirstTimeSignInFlow()
  return <Stack />
}
