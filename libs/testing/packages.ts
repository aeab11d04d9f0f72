import '@veltra/api/texts'
import { ApiReducer } from '@veltra/api/apiSlice'
import '@veltra/app-shared/appPackage'
import { AppReducer } from '@veltra/app-shared/appState/appReducer'
import { BranchReducer } from '@veltra/app-shared/appState/branchReducer'
import '@veltra/authentication'
import '@veltra/charts/texts'
import { securityReducer } from '@veltra/security/state/reducer'
import { zimAuthReducer } from '@veltra/authentication/zimAuth'
import '@veltra/common-components/texts'
import { moduleManager } from '@veltra/framework/moduleManager'
import '@veltra/market-data/assetsModule'
import '@veltra/notifications'
import '@veltra/onboarding'
import '@veltra/orders/texts'
import '@veltra/portfolio/texts'
import { AssetPairDetailsReducer } from '@veltra/market-data/assetPairDetails/reducer'
import { earnReducer } from '@veltra/earn/reducer'
import '@veltra/funding'
import { marginSlices } from '@veltra/margin/slices'
import { assetsCollectionReducer } from '@veltra/market-data/assetsList/reducer'
import { futuresSlices } from '@veltra/futures/slices'
import { homeFiltersReducer } from '@veltra/market-data/homeFilters'
import { marketsReducer } from '@veltra/market-data/markets/reducer'
import { SearchReducer } from '@veltra/market-data/marketsSearch/reducer'
import { contentCardsReducer } from '@veltra/notifications/contentCards/reducer'
import { zimNotificationsReducer } from '@veltra/notifications/preferences/reducer'
import { priceAlertsReducer } from '@veltra/notifications/priceAlerts/reducer'
import { editOrderReducer } from '@veltra/orders/edit/reducer'
import { tradingFiltersReducer } from '@veltra/orders/filters/reducer'
import { spotCreateOrderReducer } from '@veltra/order-form/draft/reducer'
import { tradesHistoryReducer } from '@veltra/orders/trades/reducer'
import { balancesReducer } from '@veltra/portfolio/balances/reducer'
import { historicalBalancesReducer } from '@veltra/portfolio/history/reducer'
import { ledgerReducer } from '@veltra/portfolio/ledger/reducer'
import '@veltra/user-account'

/** The slices that libs read and features bring. */
moduleManager.defineModule('slicesOfFeatures', () => ({
  reducers: {
    api: ApiReducer,
    app: AppReducer,
    assetPairDetails: AssetPairDetailsReducer,
    assetsList: assetsCollectionReducer,
    balances: balancesReducer,
    branch: BranchReducer,
    contentCards: contentCardsReducer,
    earn: earnReducer,
    editOrder: editOrderReducer,
    ...futuresSlices,
    historicalBalances: historicalBalancesReducer,
    homeFilters: homeFiltersReducer,
    ledger: ledgerReducer,
    ...marginSlices,
    markets: marketsReducer,
    marketsSearch: SearchReducer,
    priceAlerts: priceAlertsReducer,
    security: securityReducer,
    spotCreateOrder: spotCreateOrderReducer,
    tradesHistory: tradesHistoryReducer,
    tradingFilters: tradingFiltersReducer,
    zimAuth: zimAuthReducer,
    zimNotifications: zimNotificationsReducer,
  },
}))
