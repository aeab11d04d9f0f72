import { useTranslation } from 'react-i18next'
import { useStore } from 'react-redux'
import { filter, firstValueFrom, merge } from 'rxjs'
import type { MoneyEnd, Tell } from '@veltra/api/createMoneyEpic'
import { useMoneyRequest } from '@veltra/common-components/hooks/useMoneyRequest'
import type { Action } from '@veltra/framework/createAction'
import { sessionChange$ } from '@veltra/framework/session'
import type { RootState } from '@veltra/framework/state'
import { isOfUser, notedOrders$, sentOrders, type SentOrder } from '@veltra/order-form/sentOrders/notes'
import { showDialog } from '@veltra/platform/dialogs'
import { userHashSelector } from '@veltra/user-account/identity'

/**
 * Sends an order, as `useMoneyRequest` does. While nobody knows what has become of another one in its market, the user is asked
 * first; an order that waits for that counts as not sent.
 */
export const useOrderRequest = <Result>(tellElsewhere: Tell<Result>) => {
  const { t } = useTranslation()
  const { getState } = useStore<RootState>()
  const request = useMoneyRequest(tellElsewhere)

  const isAlone = (market: string) => {
    const user = userHashSelector(getState()) ?? ''
    // The change of an order adds none.
    const isOpen = ({ end, replaces }: SentOrder) => !replaces && (!end || end.name === 'unclear')
    return !sentOrders.all().some(order => order.market === market && isOfUser(order, user) && isOpen(order))
  }
  const ask = async (market: string) => {
    const place = { text: t('LostOrder.second.place') }
    const pressed = await showDialog({
      title: t('LostOrder.second.title'),
      message: t('LostOrder.second.message'),
      buttons: [{ text: t('LostOrder.second.wait'), style: 'cancel' }, place],
      // Whoever hears of the first one decides anew.
      until: firstValueFrom(merge(sessionChange$, notedOrders$.pipe(filter(() => isAlone(market))))),
    })
    return pressed === place
  }
  return async (market: string, create: (tell: Tell<Result>) => Action): Promise<MoneyEnd<Result>> =>
    isAlone(market) || (await ask(market)) ? request(create) : { name: 'busy' }
}
