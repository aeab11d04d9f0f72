import { createMoneyEpic } from '@veltra/api/createMoneyEpic'
import type { ActionFrom, ActionSource, Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { userHashSelector } from '@veltra/user-account/identity'
import type { OrderOutcome } from '../outcome'
import { sentOrders, type NewNote } from './notes'

type Parts<Source extends ActionSource, Result> = Parameters<typeof createMoneyEpic<Source, Result>>

const nameOf = (action: unknown) => (action as { payload: { name: string } }).payload.name

/**
 * As `createMoneyEpic`, for actions with the `name` of an order: it is noted before it goes out, and looked for when its answer
 * is lost.
 */
export const createOrderEpic = <Source extends ActionSource, Result extends { outcome: OrderOutcome }>(
  describe: (action: ActionFrom<Source>, state: RootState) => NewNote,
  ...[trigger, send, onAccepted, options]: Parts<Source, Result>
): Effect =>
  createMoneyEpic<Source, Result>(
    trigger,
    send,
    (result, action, state) => {
      sentOrders.tell(result.outcome.orderId)
      sentOrders.drop(nameOf(action))
      return onAccepted(result, action, state)
    },
    {
      ...options,
      onBeforeAsyncAction: (action, state) => {
        const order = describe(action, state)
        // The changed order is none of those that may have taken its place.
        sentOrders.tell(order.replaces ?? '')
        sentOrders.note(nameOf(action), userHashSelector(state) ?? '', order)
        return options.onBeforeAsyncAction?.(action, state)
      },
      onRefused: (error, action, state) => {
        sentOrders.drop(nameOf(action))
        return options.onRefused(error, action, state)
      },
      onUnknown: (error, action, state) => {
        sentOrders.markLost(nameOf(action))
        return options.onUnknown?.(error, action, state)
      },
    },
  )
