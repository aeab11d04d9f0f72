import { balancesEffects } from '@veltra/portfolio/balances/effects'
import { historicalBalancesEffects } from '@veltra/portfolio/history/effects'
import { ledgerEffects } from '@veltra/portfolio/ledger/effects'

export const effects = [...balancesEffects, ...ledgerEffects, ...historicalBalancesEffects]
