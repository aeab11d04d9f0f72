import i18next from 'i18next'
import type { Effect } from '@veltra/framework/effects'
import { assetsCollectionEffects } from '@veltra/market-data/assetsList/effects'
import { instrumentsEffects } from '@veltra/market-data/instruments'
import { tickersEffects } from '@veltra/market-data/tickers/effects'
import { writeWidgetValue } from '@veltra/platform/widgets'
import {
  accountEffects,
  accountPreferencesEffects,
  apiEffects,
  tradeVolumeEffects,
} from '../../features/account'
import { authEffects, devicesEffects } from '../../features/auth'
import { dynamicContentEffects } from '../../features/dynamic-content'
import { earnEffects } from '../../features/earn'
import {
  futureOrdersHistoryEffects,
  futuresAuthEffects,
  futuresCreateOrderEffects,
  futuresEditOrderEffects,
  futuresMarketsEffects,
  futuresStatusEffects,
  futuresTradingEffects,
  futuresTransferEffects,
} from '../../features/futures'
import {
  marginEffects,
  positionsEffects,
  positionsHistoryEffects,
  tradeBalanceEffects,
} from '../../features/margin'
import {
  marketDetailsEffects,
  marketsEffects,
  ohlcEffects,
  recentTradesEffects,
} from '../../features/markets'
import { contentCardsEffects, notificationEffects, priceAlertsEffects } from '../../features/notifications'
import { ftueEffects } from '../../features/onboarding'
import {
  editOrderEffects,
  openOrdersEffects,
  ordersEffects,
  ordersHistoryEffects,
  spotCreateOrderEffects,
  tradesHistoryEffects,
} from '../../features/orders'
import { balancesEffects, ledgerEffects } from '../../features/portfolio'
import { securityEffects } from '../../features/security'
import { trackingEffects } from '../../features/tracking'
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

/** The home-screen widgets speak the app's language. */
i18next.on('languageChanged', () => {
  void writeWidgetValue('group.com.veltrazim', 'i18n_locales', i18next.languages.join())
})
