/*
 * Picks light or dark content for the status bar from the current route, the theme and whether a
 * sheet lies below. On Android the route doesn't matter: colour and content both follow the theme,
 * a tick later. Elsewhere getStyle tries its rules in order, from the table of single routes down
 * to a default, and its null means that nothing is set.
 */
import {
  ZIM_SCREEN_BACKGROUND_COLOR_DARK,
  ZIM_SCREEN_BACKGROUND_COLOR_LIGHT,
} from '@veltra/design/tokens/colors'
import { isAndroid } from '@veltra/platform/os'
import { setStatusBarColor, setStatusBarStyle, type StatusBarStyle } from '@veltra/platform/statusBar'
import { Routes } from './Routes'

type Theme = 'light' | 'dark'

/**
 * Looked up with any route name; one that isn't listed gives undefined, and the next rule decides.
 */
type Styles = Readonly<Record<string, StatusBarStyle | undefined>>

const onModals = (routes: Routes[]): Styles =>
  Object.fromEntries(routes.map(route => [route, isAndroid ? 'dark-content' : 'light-content']))

/** Screens that iPhones show as a sheet, with a dark strip behind the status bar. */
export const RouteNameStatusBarStyleMap: Record<Theme, Styles> = {
  light: onModals([
    Routes.DropdownOptionsPanel,
    Routes.FeesInfo,
    Routes.SubmitMarginEligibilityDeclarationPanel,
    Routes.StepUpTfaInput,
    Routes.StepUpTfaView,
    Routes.TradingTfaInput,
    Routes.OpenOrderDetailModal,
    Routes.HistoricalOrderDetailModal,
    Routes.DeepLinkHistoricalOrderDetail,
    Routes.OrderConfirmationModal,
    Routes.OpenOrdersModal,
    Routes.HistoricalPositionDetailModal,
    Routes.AppCurrencySettings,
    Routes.SecurityAboveEverything,
    Routes.OpenOrderDetailScreen,
    Routes.ConditionalOrders,
    Routes.TradeHistoryDetailsModal,
    Routes.OpenPositionDetails,
    Routes.OpenPositionTrades,
    Routes.OpenSingleBundledPositionDetail,
    Routes.OpenSinglePositionDetail,
    Routes.SubmitCanadaClientCertification,
    Routes.MarketsSearch,
    Routes.CreateAlertPanelInsideModal,
    Routes.ConfirmCanadaClientCertificationPanel,
    Routes.AssetPairActionSheetInModal,
    Routes.OpenPositionsModal,
    Routes.FuturesHistoricalOrderDetailModal,
    Routes.FuturesEditPositionPanel,
    Routes.FuturesOrderConfirmationModal,
    Routes.HistoricalFundingRates,
    Routes.AddressScanner,
    Routes.FuturesTradeHistoryDetailsModal,
    Routes.SimpleTooltipPanel,
  ]),
  dark: onModals([Routes.AddressScanner]),
}

/**
 * The bar is left alone for these only in the light theme, as the dark one is decided before they
 * are looked up.
 */
const PRICE_ALERTS: readonly string[] = [
  Routes.PriceAlertsNavigator,
  Routes.ActivePriceAlerts,
  Routes.HistoryPriceAlerts,
]

interface Place {
  theme: Theme
  isSignedIn: boolean
  isOnSheet: boolean
}

/** Null leaves the bar as the previous screen set it. */
const getStyle = (routeName: string, { theme, isSignedIn, isOnSheet }: Place): StatusBarStyle | null => {
  // The order matters: a listed route wins over the theme, and the theme over everything below it.
  const sheetStyle = RouteNameStatusBarStyleMap[theme][routeName]
  if (sheetStyle) return sheetStyle
  if (theme === 'dark') return 'light-content'
  if (PRICE_ALERTS.includes(routeName)) return null
  // In the light theme the orders of a signed-out user get light content; after signing in they
  // get dark content, unless they lie on a sheet.
  return isOnSheet || (routeName === Routes.Orders && !isSignedIn) ? 'light-content' : 'dark-content'
}

/** Each time: with another language or text size Android makes a new window, which knows nothing of it. */
const followTheme = (theme: Theme) =>
  void setTimeout(() => {
    // Both are set together, because dark content is readable only on the light background and
    // light content only on the dark one.
    setStatusBarColor(
      theme === 'light' ? ZIM_SCREEN_BACKGROUND_COLOR_LIGHT : ZIM_SCREEN_BACKGROUND_COLOR_DARK,
    )
    setStatusBarStyle(theme === 'light' ? 'dark-content' : 'light-content')
  })

/** Keeps the status bar readable over the screen that the user sees. */
export const handleStatusBarChange = (
  routeName: string,
  theme: Theme,
  isSignedIn: boolean,
  isOnSheet = false,
) => {
  // Returns before getStyle, so sheets and signing in change nothing on Android.
  if (isAndroid) return followTheme(theme)
  const style = getStyle(routeName, { theme, isSignedIn, isOnSheet })
  if (style) setStatusBarStyle(style)
}
