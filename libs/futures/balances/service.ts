import { NEVER, type Observable } from 'rxjs'
import { toCome } from '@veltra/framework/toCome'

/** Amounts in US dollars. */
export interface FuturesBalancesMessage {
  flex_futures?: { balance_value: number; pnl: number }
}

export const futuresBalancesService: { balancesSocket: Observable<FuturesBalancesMessage> } = toCome(
  'What the futures account holds',
  { balancesSocket: NEVER },
)
