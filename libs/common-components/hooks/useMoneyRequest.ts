import { useRef } from 'react'
import { useDispatch } from 'react-redux'
import type { Dispatch } from 'redux'
import type { MoneyEnd, Tell } from '@veltra/api/createMoneyEpic'
import type { Action } from '@veltra/framework/createAction'
import { useUnmount } from './useUnmount'

/**
 * Sends what moves money, and gives how it has ended to the screen that has sent it. When that has gone meanwhile,
 * `tellElsewhere` gets the end instead, to make a notice of it: nobody is left without word of their money.
 *
 *   const send = useMoneyRequest<PlacedOrder>(showOrderNotice)
 *   const end = await send(tell => createOrder(order, tell))
 */
export const useMoneyRequest = <Result>(tellElsewhere: Tell<Result>) => {
  const dispatch = useDispatch<Dispatch<Action>>()
  const hasLeft = useRef(false)
  useUnmount(() => {
    hasLeft.current = true
  })
  return (create: (tell: Tell<Result>) => Action) =>
    new Promise<MoneyEnd<Result>>(resolve => {
      dispatch(create(end => (hasLeft.current ? tellElsewhere(end) : resolve(end))))
    })
}
