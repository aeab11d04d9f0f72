import { operationsOf, outlivesSession, shape } from './operationsOf'

const operation = operationsOf('tiers', outlivesSession)

/** Amounts are decimal texts. */
type Limits = Partial<Record<'daily' | 'monthly' | 'lifetime', string | number | null>>

/** What an account of one tier has to prove, and how much it may move. */
export interface TierRow {
  requirements?: { documents?: string[]; fields?: string[] }
  limits?: Record<'deposit' | 'withdraw', Record<'fiat' | 'crypto', Limits>>
  [detail: string]: unknown
}

export const getTierTableInfo = operation('getTierTableInfo', 'GET /tiers', {
  query: shape<{ country?: string }>,
  result: shape<TierRow[]>,
  // A row stands for a tier by its place, so none may be left out.
  lists: { '': [] },
})
