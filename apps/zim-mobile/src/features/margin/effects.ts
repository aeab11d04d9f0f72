import { marginEffects } from '@veltra/margin/account/effects'
import { tradeBalanceEffects } from '@veltra/margin/account/tradeBalance.effects'
import { positionsHistoryEffects } from '@veltra/margin/history/effects'
import { positionsEffects } from '@veltra/margin/positions/effects'

export const effects = [
  ...tradeBalanceEffects,
  ...positionsEffects,
  ...positionsHistoryEffects,
  ...marginEffects,
]
