import { ordersFlags } from '@veltra/app-shared/flags/tables/orders'
import type { Feature } from '@veltra/navigation/Feature'
import { editOrderReducer } from '@veltra/orders/edit/reducer'
import { tradingFiltersReducer } from '@veltra/orders/filters/reducer'
import { spotCreateOrderReducer } from '@veltra/order-form/draft/reducer'
import { tradesHistoryReducer } from '@veltra/orders/trades/reducer'
import { lazyPart } from '@veltra/navigation/lazyScreen'
import { links } from './routes'
import { screens } from './stacks'
import { texts } from './texts'

export const orders = {
  slices: {
    editOrder: editOrderReducer,
    spotCreateOrder: spotCreateOrderReducer,
    tradesHistory: tradesHistoryReducer,
    tradingFilters: tradingFiltersReducer,
  },
  effects: () => import('./effects'),
  flags: ordersFlags,
  experiments: ['defaultOrderTypeExperiment'],
  screens,
  links,
  slots: {
    FuturesLeveragePoller: lazyPart(() =>
      import('./activity/navigator/components/FuturesLeveragePoller').then(m => m.FuturesLeveragePoller),
    ),
    OrderFormContainer: lazyPart(() => import('./ticket/OrderFormContainer').then(m => m.OrderFormContainer)),
  },
  texts,
} satisfies Feature
