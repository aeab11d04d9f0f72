import type { EffectGroups } from '@veltra/navigation/Feature'
import { ledgerEffects } from '@veltra/portfolio/ledger/effects'

export const effects: EffectGroups = { 44: ledgerEffects }
