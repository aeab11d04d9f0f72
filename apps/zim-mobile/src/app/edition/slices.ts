import { ApiReducer } from '@veltra/api/apiSlice'
import { loadingReducer } from '@veltra/framework/loading'
import { assetsCollectionReducer } from '@veltra/market-data/assetsList/reducer'
import { homeFiltersReducer } from '@veltra/market-data/homeFilters'
import { UserReducer } from '../../features/account'
import { DevicesReducer, zimAuthReducer } from '../../features/auth'
import { dynamicContentReducer } from '../../features/dynamic-content'
import { earnReducer } from '../../features/earn'
import { fundingReducer } from '../../features/funding'
import {
  futuresCreateOrderReducer,
  futuresEditOrderReducer,
  futuresHistoryReducer,
  futuresReducer,
} from '../../features/futures'
import { marginReducer, positionsHistoryReducer, positionsReducer } from '../../features/margin'
import { AssetPairDetailsReducer, marketsReducer, SearchReducer } from '../../features/markets'
import {
  contentCardsReducer,
  priceAlertsReducer,
  zimNotificationsReducer,
} from '../../features/notifications'
import {
  editOrderReducer,
  spotCreateOrderReducer,
  tradesHistoryReducer,
  tradingFiltersReducer,
} from '../../features/orders'
import { balancesReducer, ledgerReducer } from '../../features/portfolio'
import { securityReducer } from '../../features/security'
import { trackingReducer } from '../../features/tracking'
import { AppReducer } from '@veltra/app-shared/appState/appReducer'
import { BranchReducer } from '@veltra/app-shared/appState/branchReducer'

/** The edition's part of the state tree, one line a slice. */
export const zimReducers = {
  app: AppReducer,
  branch: BranchReducer,
  assetPairDetails: AssetPairDetailsReducer,
  assetsList: assetsCollectionReducer,
  balances: balancesReducer,
  api: ApiReducer,
  user: UserReducer,
  marketsSearch: SearchReducer,
  devices: DevicesReducer,
  loading: loadingReducer,
  earn: earnReducer,
  editOrder: editOrderReducer,
  security: securityReducer,
  funding: fundingReducer,
  futuresCreateOrder: futuresCreateOrderReducer,
  futuresEditOrder: futuresEditOrderReducer,
  futures: futuresReducer,
  futuresHistory: futuresHistoryReducer,
  dynamicContent: dynamicContentReducer,
  positions: positionsReducer,
  tradesHistory: tradesHistoryReducer,
  tradingFilters: tradingFiltersReducer,
  positionsHistory: positionsHistoryReducer,
  trackingReducer,
  priceAlerts: priceAlertsReducer,
  zimNotifications: zimNotificationsReducer,
  markets: marketsReducer,
  margin: marginReducer,
  homeFilters: homeFiltersReducer,
  spotCreateOrder: spotCreateOrderReducer,
  ledger: ledgerReducer,
  contentCards: contentCardsReducer,
  zimAuth: zimAuthReducer,
}
