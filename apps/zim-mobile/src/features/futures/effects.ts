import { futuresEditOrderEffects } from '@veltra/futures/editOrder/effects'
import { futureOrdersHistoryEffects } from '@veltra/futures/history/effects'
import { futuresMarketsEffects } from '@veltra/futures/markets/effects'
import { futuresCreateOrderEffects } from '@veltra/futures/orderForm/effects'
import { futuresAuthEffects } from '@veltra/futures/session/effects'
import { futuresStatusEffects } from '@veltra/futures/status/effects'
import { futuresTransferEffects } from '@veltra/futures/status/transfer.effects'
import { futuresTradingEffects } from '@veltra/futures/trading/effects'
import type { EffectGroups } from '@veltra/navigation/Feature'

export const effects: EffectGroups = {
  18: futuresCreateOrderEffects,
  19: futuresEditOrderEffects,
  20: futuresAuthEffects,
  21: futuresTransferEffects,
  22: futuresTradingEffects,
  23: futuresMarketsEffects,
  24: futuresStatusEffects,
  32: futureOrdersHistoryEffects,
}
