import { omit, omitBy } from 'es-toolkit/object'
import { createAction } from '@veltra/framework/createAction'
import { createReducer } from '@veltra/framework/createReducer'
import { hasFields, isNumber, isRecordOf, isText } from '@veltra/framework/kinds'
import { persistReducer, type PersistRecord } from '@veltra/framework/persist'
import type { RootState } from '@veltra/framework/state'
import { createUniqueId } from '@veltra/platform/uniqueId'

/**
 * Orders that were sent, and of which nobody knows yet whether the exchange has them. Before one of them goes out again, it is
 * looked for; the futures venue knows it again by its name. They outlive a reload.
 */
interface Attempt {
  readonly name: string
  /** Milliseconds since the epoch. */
  readonly startedAt: number
  /** The orders like it that were there before, by their ids. */
  readonly known?: readonly string[]
  /** It is sent once more, so that the exchange may have it already. */
  readonly isRepeated?: boolean
}

export interface OrderAttemptsState {
  /** By what the user has asked for. */
  readonly pending: Readonly<Record<string, Attempt>>
}

declare module '@veltra/framework/state' {
  interface RootState {
    orderAttempts: OrderAttemptsState & PersistRecord
  }
}

/** Later, the same words ask for another order. */
const SAME_ORDER_FOR_MS = 60 * 60 * 1000

export const beginAttempt = createAction(
  'ORDER_ATTEMPTS/BEGIN',
  (wish: string, known?: readonly string[]) => ({
    wish,
    known,
    name: createUniqueId(),
    startedAt: Date.now(),
  }),
)
export const endAttempt = createAction('ORDER_ATTEMPTS/END', (wish: string) => ({ wish }))

export const attemptSelector = ({ orderAttempts }: RootState, wish: string): Attempt | undefined =>
  orderAttempts.pending[wish]

export const ORDER_ATTEMPTS_KEY = 'orderAttempts'

const isAttempt = hasFields({ name: isText, startedAt: isNumber })

export const orderAttemptsReducer = persistReducer<OrderAttemptsState>(
  { key: ORDER_ATTEMPTS_KEY, whitelist: ['pending'], kinds: { pending: isRecordOf(isAttempt) } },
  createReducer<OrderAttemptsState>({ pending: {} }, on => [
    on(beginAttempt, ({ pending }, { payload: { wish, ...attempt } }) => {
      const isOld = ({ startedAt }: Attempt) => attempt.startedAt - startedAt > SAME_ORDER_FOR_MS
      const recent = omitBy(pending, isOld) as OrderAttemptsState['pending']
      const first = recent[wish]
      return { pending: { ...recent, [wish]: first ? { ...first, isRepeated: true } : attempt } }
    }),
    on(endAttempt, ({ pending }, { payload: { wish } }) => ({ pending: omit(pending, [wish]) })),
  ]),
)
