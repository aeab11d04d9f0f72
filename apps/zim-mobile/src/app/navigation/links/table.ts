import { getCommonAssetName, getInverseCommonAssetName } from '@veltra/app-shared/assetNames'
import { Routes } from '@veltra/navigation/Routes'

type Params = Record<string, unknown>

export type Link = {
  /** The pattern of the path, as the navigation kit takes it. */
  path: string
  to: string
  /** Names the tab whose first screen has the tab's own name. */
  tab?: Routes
  /** Opens only for who is signed in. */
  isPrivate?: true
  /** The one-time secret that the link carries in its query. */
  secret?: string
  parse?: Record<string, (value: string) => string | undefined>
  /** The address that a browser shows for the screen, where it isn't the path itself. */
  getAddress?: (params: Params) => string
}

/** Links name assets as users do, also in lower case. */
const parseSymbol = (symbol: string) => getInverseCommonAssetName(symbol.toUpperCase())

/** Stands for "none", as the pattern of markets needs an instrument. */
export const NO_INSTRUMENT = '__INVALID_INSTRUMENT__'

const getMarketAddress = ({ baseSymbol, quoteSymbol, instrument }: Params) => {
  const pair = `${getCommonAssetName(String(baseSymbol))}/${getCommonAssetName(String(quoteSymbol))}`
  return instrument ? `goToPair/futures/${pair}/${String(instrument)}` : `goToPair/${pair}`
}

export const LINKS: readonly Link[] = [
  { path: 'goToMarkets', to: Routes.MarketsNavigation, getAddress: () => '' },
  { path: 'goToTrades', to: Routes.Trades },
  { path: 'goToBalances', to: Routes.Balances, tab: Routes.Balances },
  { path: 'goToBalances/spot', to: Routes.PortfolioSpot, isPrivate: true },
  { path: 'goToBalances/margin', to: Routes.PortfolioMargin, isPrivate: true },
  { path: 'goToBalances/futures', to: Routes.PortfolioFutures, isPrivate: true },
  { path: 'goToBalances/earn', to: Routes.PortfolioStaking, isPrivate: true },
  { path: 'goToAccount', to: Routes.AccountMain },
  { path: 'goToSupport', to: Routes.Support },
  { path: 'goToAccountSettings', to: Routes.Settings },
  { path: 'goToAccountSecurity', to: Routes.Security, isPrivate: true },
  {
    path: 'goToPair/:baseSymbol/:quoteSymbol/:instrument',
    to: Routes.AssetPairDetails,
    parse: {
      baseSymbol: parseSymbol,
      quoteSymbol: parseSymbol,
      instrument: value => (value === NO_INSTRUMENT ? undefined : value),
    },
    getAddress: getMarketAddress,
  },
  { path: 'zim-mobile-verify', to: Routes.VerificationDeeplinkingView, isPrivate: true },
  { path: 'goToFilledOrder/:orderId', to: Routes.DeepLinkHistoricalOrderDetail, isPrivate: true },
  { path: 'goToPortfolioHistory/:refId', to: Routes.DeepLinkLedgerEntryDetail, isPrivate: true },
  { path: 'goToNotificationCenter', to: Routes.NotificationCenter, isPrivate: true },
  { path: 'goToFunding/:type?', to: Routes.Funding },
  { path: 'goToNotifications', to: Routes.PushNotificationsPanel },
  { path: 'goToLanguageSelect', to: Routes.AppLanguageSettings },
  { path: 'zim-mobile-reset-password', to: Routes.CreateNewPassword, secret: 'key' },
  { path: 'accountClosure', to: 'AccountClosureReason' },
  { path: 'zim-mobile-activate-account', to: 'OnboardingVerifyEmail', secret: 'key' },
  { path: 'goToFutures', to: Routes.FuturesFTUEDeepLink },
  { path: 'goToPriceAlertModal', to: Routes.PriceAlertsNavigatorFullScreen, isPrivate: true },
  { path: 'goToPriceAlertModal/:isModal', to: Routes.PriceAlertsNavigator, isPrivate: true },
  { path: 'goToStake', to: Routes.Staking, isPrivate: true },
]

/** Old paths, and what takes the place of private ones. */
const ALIASES = {
  signedIn: new Map([['goToStakeAssets', 'goToBalances/earn']]),
  signedOut: new Map([['goToStake', 'goToBalances']]),
}

export const resolveAlias = (path: string, isSignedIn: boolean) =>
  ALIASES[isSignedIn ? 'signedIn' : 'signedOut'].get(path) ?? path
