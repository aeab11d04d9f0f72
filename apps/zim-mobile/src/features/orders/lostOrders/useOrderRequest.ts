import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useStore } from 'react-redux'
import { filter, firstValueFrom, map } from 'rxjs'
import type { MoneyEnd, Tell } from '@veltra/api/createMoneyEpic'
import { useMoneyRequest } from '@veltra/common-components/hooks/useMoneyRequest'
import type { Action } from '@veltra/framework/createAction'
import { sessionChange$ } from '@veltra/framework/session'
import type { RootState } from '@veltra/framework/state'
import {
  isFound,
  isOfUser,
  isSought,
  mayBeOfUser,
  notedOrders$,
  sentOrders,
  type SentOrder,
} from '@veltra/order-form/sentOrders/notes'
import { showDialog } from '@veltra/platform/dialogs'
import { userHashSelector } from '@veltra/user-account/identity'
import { describeOrder } from './describeOrder'

type Orders = readonly SentOrder[]

const namesOf = (orders: Orders) => orders.map(({ name }) => name)
const pick = (names: readonly string[]) => (orders: Orders) =>
  orders.filter(({ name }) => names.includes(name))

/**
 * Sends an order, as `useMoneyRequest` does. While another one in its market has no answer, or has lost it, the user is asked
 * first; an order that waits for that counts as not sent.
 */
export const useOrderRequest = <Result>(tellElsewhere: Tell<Result>) => {
  const { t } = useTranslation()
  const { getState } = useStore<RootState>()
  const request = useMoneyRequest(tellElsewhere)
  /** One of these may be the very order that this screen is about to send, also once it is found. */
  const [before] = useState(() => namesOf(sentOrders.all().filter(order => !isFound(order))))

  const getUser = () => userHashSelector(getState()) ?? ''
  const pickOwn = (orders: Orders) => orders.filter(order => isOfUser(order, getUser()))
  const findUnanswered = (market: string) => {
    const user = getUser()
    // The change of an order adds none.
    const isUnanswered = (order: SentOrder) =>
      !order.replaces && (!isFound(order) || before.includes(order.name))
    return sentOrders
      .all()
      .filter(order => order.market === market && mayBeOfUser(order, user) && isUnanswered(order))
  }
  const explain = (lost: Orders) => ({
    title: t('LostOrder.second.title'),
    message: [
      ...pickOwn(lost).map(({ terms, market }) => describeOrder(terms, market, getState())),
      t(`LostOrder.second.${lost.every(isFound) ? 'found' : 'message'}`),
    ].join('\n\n'),
  })
  const ask = async (lost: Orders) => {
    const place = { text: t('LostOrder.second.place'), isBinding: true }
    const pickLost = pick(namesOf(lost))
    const pressed = await showDialog({
      ...explain(lost),
      laterTexts: notedOrders$.pipe(
        map(pickLost),
        filter(({ length }) => length > 0),
        map(explain),
      ),
      buttons: [{ text: t('LostOrder.second.wait'), style: 'cancel' }, place],
      until: firstValueFrom(sessionChange$),
    })
    if (pressed !== place) return false
    // The user has decided about those that nobody looks for any more.
    const given = pickOwn(pickLost(sentOrders.all())).filter(order => !isSought(order))
    sentOrders.drop(...namesOf(given))
    return true
  }
  return async (market: string, create: (tell: Tell<Result>) => Action): Promise<MoneyEnd<Result>> => {
    const lost = findUnanswered(market)
    return lost.length === 0 || (await ask(lost)) ? request(create) : { name: 'busy' }
  }
}
