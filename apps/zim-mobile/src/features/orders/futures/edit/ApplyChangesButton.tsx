import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import type { MoneyEnd } from '@veltra/api/createMoneyEpic'
import { trackEvent } from '@veltra/app-shared/tracking'
import { useMoneyRequest } from '@veltra/common-components/hooks/useMoneyRequest'
import { Button } from '@veltra/design/button'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { submitFuturesEditOrder } from '@veltra/futures/editOrder/actions'
import {
  futuresEditOrderIsDirtySelector,
  reviewedFuturesEditSelector,
} from '@veltra/futures/editOrder/selectors'
import type { PlacedFuturesOrder } from '@veltra/futures/orderForm/reviewedOrder'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { skipOrderConfirmationSelector } from '@veltra/order-form/draft/selectors'
import { TradingActionContext } from '@veltra/order-form/TradingActionContext'
import { useKeepMarketLive } from '../hooks/useKeepMarketLive'
import { showFuturesOrderEnd } from '../orderToasts'
import { checkOrder } from '../submission'

const isSubmittingSelector = createLoadingSelector(submitFuturesEditOrder)

/** Checks the edited order, and sends the edit or asks for its confirmation. */
export const ApplyChangesButton = ({ instrument }: { instrument: string }) => {
  const { t } = useTranslation()
  const store = useStore<RootState>()
  const { navigate } = useNavigation()
  const isHandling = useRef(false)
  const isSubmitting = useSelector(isSubmittingSelector)
  const isDirty = useSelector(futuresEditOrderIsDirtySelector)
  useKeepMarketLive(instrument)

  const tellEnd = (end: MoneyEnd<PlacedFuturesOrder>) =>
    showFuturesOrderEnd(store, end, TradingActionContext.EDIT)
  const request = useMoneyRequest(tellEnd)

  const confirmEdit = () =>
    navigate(Routes.FuturesOrderConfirmationModal, {
      tradingActionContext: TradingActionContext.EDIT,
      isModal: true,
    })
  const submit = async () => {
    if (isHandling.current || isSubmittingSelector(store.getState())) return
    isHandling.current = true
    const step = await checkOrder(store, true)
    isHandling.current = false
    const edit = reviewedFuturesEditSelector(store.getState())
    // The review tells that there is nothing left to change, too.
    if (step === 'warn' || (step === 'send' && !edit)) confirmEdit()
    if (step === 'confirm') {
      trackEvent('Edit Order: Submit Edits', { product: 'futures' })
      confirmEdit()
    }
    if (edit && step === 'send') {
      trackEvent('Edit Order Submit Skipped Confirmation', { product: 'futures' })
      tellEnd(await request(tell => submitFuturesEditOrder(edit, tell)))
    }
  }
  return (
    <Button
      text={t('EditFuturesTrade.applyChanges')}
      loading={isSubmitting}
      disabled={isSubmitting || !isDirty}
      spacingTop={5}
      onPress={() => void submit()}
      isBinding={useSelector(skipOrderConfirmationSelector)}
    />
  )
}
