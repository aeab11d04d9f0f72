import type { Effect } from '@veltra/framework/effects'
import { assetsCollectionEffects } from '@veltra/market-data/assetsList/effects'
import { instrumentsEffects } from '@veltra/market-data/instruments'
import { tickersEffects } from '@veltra/market-data/tickers/effects'
import {
  accountEffects,
  accountPreferencesEffects,
  apiEffects,
  tradeVolumeEffects,
} from '../../features/account/effects'
import { authEffects, devicesEffects } from '../../features/auth/effects'
import { dynamicContentEffects } from '../../features/dynamic-content/effects'
import { earnEffects } from '../../features/earn/effects'
import {
  futureOrdersHistoryEffects,
  futuresAuthEffects,
  futuresCreateOrderEffects,
  futuresEditOrderEffects,
  futuresMarketsEffects,
  futuresStatusEffects,
  futuresTradingEffects,
  futuresTransferEffects,
} from '../../features/futures/effects'
import {
  marginEffects,
  positionsEffects,
  positionsHistoryEffects,
  tradeBalanceEffects,
} from '../../features/margin/effects'
import {
  marketDetailsEffects,
  marketsEffects,
  ohlcEffects,
  recentTradesEffects,
} from '../../features/markets/effects'
import {
  contentCardsEffects,
  notificationEffects,
  priceAlertsEffects,
} from '../../features/notifications/effects'
import { ftueEffects } from '../../features/onboarding/effects'
import {
  editOrderEffects,
  openOrdersEffects,
  ordersEffects,
  ordersHistoryEffects,
  spotCreateOrderEffects,
  tradesHistoryEffects,
} from '../../features/orders/effects'
import { balancesEffects, ledgerEffects } from '../../features/portfolio/effects'
import { securityEffects } from '../../features/security/effects'
import { trackingEffects } from '../../features/tracking/effects'
import { errorEffects } from '../api/errorEffects'
import { appEffects } from '../startup/appEffects'
import { migrationEffects } from '../store/migrations'

/** What the features do by themselves, one line a group. */
export const zimEpics: readonly Effect[] = [
  ...devicesEffects,
  ...appEffects,
  ...migrationEffects,
  ...balancesEffects,
  ...openOrdersEffects,
  ...tradeVolumeEffects,
  ...tradeBalanceEffects,
  ...editOrderEffects,
  ...securityEffects,
  ...tickersEffects,
  ...instrumentsEffects,
  ...recentTradesEffects,
  ...errorEffects,
  ...accountPreferencesEffects,
  ...accountEffects,
  ...ohlcEffects,
  ...trackingEffects,
  ...futuresCreateOrderEffects,
  ...futuresEditOrderEffects,
  ...futuresAuthEffects,
  ...futuresTransferEffects,
  ...futuresTradingEffects,
  ...futuresMarketsEffects,
  ...futuresStatusEffects,
  ...ftueEffects,
  ...dynamicContentEffects,
  ...positionsEffects,
  ...tradesHistoryEffects,
  ...ordersEffects,
  ...earnEffects,
  ...ordersHistoryEffects,
  ...futureOrdersHistoryEffects,
  ...positionsHistoryEffects,
  ...priceAlertsEffects,
  ...marketDetailsEffects,
  ...marketsEffects,
  ...marginEffects,
  ...notificationEffects,
  ...assetsCollectionEffects,
  ...contentCardsEffects,
  ...authEffects,
  ...apiEffects,
  ...spotCreateOrderEffects,
  ...ledgerEffects,
]
