import { createSelector } from 'reselect'
import type { RootState } from '@veltra/framework/state'
import { quoteSelector } from '../appShared/selectors'
import { createFeatureFlagSelector } from './createFeatureFlagSelector'

export const FundingCryptoEnabled = createFeatureFlagSelector('ENABLE_FUNDING_CRYPTO')
export const FundingFiatEnabled = createFeatureFlagSelector('ENABLE_FUNDING_FIAT')
export const PushNotificationsEnabled = createFeatureFlagSelector('ENABLE_PUSH_NOTIFICATIONS')
export const StakingEnabled = createFeatureFlagSelector('ENABLE_STAKING')
export const MarginBlocklist = createFeatureFlagSelector('MARGIN_BLOCKLIST')
export const FundingPlaidPaymentInitiationEnabled = createFeatureFlagSelector(
  'ENABLE_FUNDING_PLAID_PAYMENT_INITIATION',
)
export const ShowDebugValues = createFeatureFlagSelector('SHOW_LD_FLAGS')
export const nativeOnboardingEnabledSelector = createFeatureFlagSelector('ENABLE_NATIVE_ONBOARDING')
export const enableInAppSupportSelector = createFeatureFlagSelector('enableInAppSupport')
export const selfCertificationEnabledSelector = createFeatureFlagSelector('enableSelfCertification')
export const expressVerificationEnabledSelector = createFeatureFlagSelector('expressVerificationEnabled')
export const baseAssetFilterEnabledSelector = createFeatureFlagSelector('baseAssetsFilterEnabled')
export const marketFXPairsExceptionIconsSelector = createFeatureFlagSelector('marketFXPairsExceptionIcons')
export const enableWebSocketProblemsBannerSelector = createFeatureFlagSelector(
  'enableWebSocketProblemsBanner',
)
export const newExpressTierLimitsEnabledSelector = createFeatureFlagSelector('newExpressTierLimitsEnabled')
export const intendedBeneficiaryEnabledSelector = createFeatureFlagSelector('intendedBeneficiaryEnabled')
export const pushNotificationsSettingsEnabledSelector = createFeatureFlagSelector(
  'pushNotificationsSettingsEnabled',
)
export const fundingMethodNameMapperSelector = createFeatureFlagSelector('fundingMethodNameMapper')
export const fundingMethodDisplayMapperSelector = createFeatureFlagSelector('fundingMethodDisplayMapper')
export const stakeRestrictionWarningSelector = createFeatureFlagSelector('stakeRestrictionWarning')
export const brazeTrackingEnabledSelector = createFeatureFlagSelector('brazeTrackingEnabled')
export const qulTransitionByCountrySelector = createFeatureFlagSelector('qulTransitionByCountry')
export const qulDepositArticleURLSelector = createFeatureFlagSelector('qulDepositArticleURL')
export const qulWithdrawArticleURLSelector = createFeatureFlagSelector('qulWithdrawArticleURL')
export const fidorBannerAllowlistSelector = createFeatureFlagSelector('fidorBannerAllowlist')
export const pnlChartTypesSelector = createFeatureFlagSelector('pnlChartTypes')
export const historicalBalanceChartTypesSelector = createFeatureFlagSelector('historicalBalanceChartTypes')
export const canadaRegulatoryEnabledSelector = createFeatureFlagSelector('canadaRegulatoryEnabled')
export const canadaAcquisitionLimitSelector = createFeatureFlagSelector('canadaAcquisitionLimit')
export const isBelgiumRegulatoryBannerVisibleSelector = createFeatureFlagSelector(
  'isBelgiumRegulatoryBannerVisible',
)
export const isUKRegulatoryBannerVisibleSelector = createFeatureFlagSelector('isUKRegulatoryBannerVisible')
export const deltaRegulatoryDisclaimerSelector = createFeatureFlagSelector('deltaRegulatoryDisclaimer')
export const forgotPasswordWithoutUsernameSelector = createFeatureFlagSelector(
  'forgotPasswordWithoutUsername',
)
export const forceAccountCreationExperimentSelector = createFeatureFlagSelector(
  'forceAccountCreationExperiment',
)
export const isFirebaseMessagingEnabledSelector = createFeatureFlagSelector('firebaseMessagingEnabled')
export const priceAlertsEnabledSelector = createFeatureFlagSelector('priceAlertsEnabled')
export const futuresEnabledSelector = createFeatureFlagSelector('futuresEnabled')
export const futuresTradingEnabledSelector = createFeatureFlagSelector('futuresTradingEnabled')
export const futuresTradingCountryRestrictionsSelector = createFeatureFlagSelector(
  'futuresTradingCountryRestrictions',
)
export const futuresFtueCountryRestrictionsSelector = createFeatureFlagSelector(
  'futuresFtueCountryRestrictions',
)
export const fundingWidgetExperimentSelector = createFeatureFlagSelector('fundingWidgetExperiment')
/** Whether the experiment gives the user buttons for funding among the markets. */
export const hasFundingWidgetSelector = (state: RootState) =>
  !['CONTROL', 'NOT_IN_EXPERIMENT'].includes(fundingWidgetExperimentSelector(state))
export const defaultOrderTypeExperimentSelector = createFeatureFlagSelector('defaultOrderTypeExperiment')
export const notificationCenterEnabledSelector = createFeatureFlagSelector('notificationCenterEnabled')
export const enableFuturesBetaLabelSelector = createFeatureFlagSelector('enableFuturesBetaLabel')
export const maintenanceModeFullScreenEnabledSelector = createFeatureFlagSelector(
  'maintenanceModeFullScreenEnabled',
)
export const portfolioPnlChartEnabledSelector = createFeatureFlagSelector('portfolioPnlChartEnabled')
export const isFraudSdkEnabledSelector = createFeatureFlagSelector('isFraudSdkEnabled')
export const orderActiveNotificationSettingsEnabledSelector = createFeatureFlagSelector(
  'orderActiveNotificationSettingsEnabled',
)
export const volatilityAlertsEnabledSelector = createFeatureFlagSelector('volatilityAlertsEnabled')
export const showReduceOnlyWarningSelector = createFeatureFlagSelector('showReduceOnlyWarning')
export const stakeRestrictedCountriesSelector = createFeatureFlagSelector('stakeRestrictedCountries')
export const isWelcomeCarouselEnabledSelector = createFeatureFlagSelector('isWelcomeCarouselEnabled')
export const loggedOutCarouselTranslationsExperimentSelector = createFeatureFlagSelector(
  'loggedOutCarouselTranslationsExperiment',
)
export const isFundingAlertsEnabledSelector = createFeatureFlagSelector('fundingAlertsEnabled')
export const canadaSelfCertificationModalWithoutMarginSelector = createFeatureFlagSelector(
  'canadaSelfCertificationModalWithoutMargin',
)
export const enableCanadaMarginShutdownBannerSelector = createFeatureFlagSelector(
  'enableCanadaMarginShutdownBanner',
)
export const enablePortfolioChartsSelector = createFeatureFlagSelector('enablePortfolioCharts')
export const isSMv2FeatureFlagEnabledSelector = createFeatureFlagSelector('isSMv2Enabled')
export const autoEarnEnabledSelector = createFeatureFlagSelector('autoEarnEnabled')
export const attPromptEnabled = createFeatureFlagSelector('attPromptEnabled')
export const appErrorStatesEnabledSelector = createFeatureFlagSelector('appErrorStatesEnabled')
export const dynamicContentConfigSelector = createFeatureFlagSelector('dynamicContentConfig')

const isPortfolioOnWebSocketSelector = createFeatureFlagSelector('portfolioOnWebSocketEnabled')
/** The exchange reckons in the currency of the account, which the app may not offer. */
export const portfolioOnWebSocketEnabledSelector = (state: RootState) =>
  isPortfolioOnWebSocketSelector(state) && state.appShared.quote === quoteSelector(state)

export const DepositsWithdrawalsEnabled = createSelector(
  [FundingCryptoEnabled, FundingFiatEnabled],
  (isCryptoEnabled, isFiatEnabled) => isCryptoEnabled || isFiatEnabled,
)

export const isMarketFXPairsExceptionSelector = createSelector(
  [marketFXPairsExceptionIconsSelector],
  pairs => (pair: string) => pairs.includes(pair),
)

const OWN_SOURCE = 'trade-app'

/** Tells the sign-up pages which campaign brought the user. */
export const signUpUrlParamsSelector = createSelector(
  [
    ({ branch }: RootState) => branch.branchSource,
    ({ branch }: RootState) => branch.branchCampaign,
    ({ branch }: RootState) => branch.branchMedium,
  ],
  (source, campaign, medium): Readonly<Record<string, string>> => ({
    utm_source: source || OWN_SOURCE,
    ...(campaign && { utm_campaign: campaign }),
    ...(medium && { utm_medium: medium }),
  }),
)
