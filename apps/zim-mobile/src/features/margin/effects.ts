import { marginEffects } from '@veltra/margin/account/effects'
import { tradeBalanceEffects } from '@veltra/margin/account/tradeBalance.effects'
import { positionsHistoryEffects } from '@veltra/margin/history/effects'
import { positionsEffects } from '@veltra/margin/positions/effects'
import type { EffectGroups } from '@veltra/navigation/Feature'

export const effects: EffectGroups = {
  7: tradeBalanceEffects,
  27: positionsEffects,
  33: positionsHistoryEffects,
  37: marginEffects,
}
