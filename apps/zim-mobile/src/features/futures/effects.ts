import { futuresEditOrderEffects } from '@veltra/futures/editOrder/effects'
import { futureOrdersHistoryEffects } from '@veltra/futures/history/effects'
import { futuresMarketsEffects } from '@veltra/futures/markets/effects'
import { futuresCreateOrderEffects } from '@veltra/futures/orderForm/effects'
import { futuresAuthEffects } from '@veltra/futures/session/effects'
import { futuresStatusEffects } from '@veltra/futures/status/effects'
import { futuresTransferEffects } from '@veltra/futures/status/transfer.effects'
import { futuresTradingEffects } from '@veltra/futures/trading/effects'

export const effects = [
  ...futuresCreateOrderEffects,
  ...futuresEditOrderEffects,
  ...futuresAuthEffects,
  ...futuresTransferEffects,
  ...futuresTradingEffects,
  ...futuresMarketsEffects,
  ...futuresStatusEffects,
  ...futureOrdersHistoryEffects,
]
