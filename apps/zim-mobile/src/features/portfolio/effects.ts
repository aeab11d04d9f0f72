import type { EffectGroups } from '@veltra/navigation/Feature'
import { balancesEffects } from '@veltra/portfolio/balances/effects'
import { historicalBalancesEffects } from '@veltra/portfolio/history/effects'
import { ledgerEffects } from '@veltra/portfolio/ledger/effects'

export const effects: EffectGroups = { 4: balancesEffects, 44: ledgerEffects, 45: historicalBalancesEffects }
