import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { updateLeveragePreference, updatePnlPreference } from '@veltra/futures/orderForm/actions'
import { OUTCOME_UNKNOWN } from '@veltra/futures/orderForm/constants'
import {
  futuresCreateOrderLeveragePreferencesErrorSelector,
  futuresCreateOrderPnlPreferencesErrorSelector,
} from '@veltra/futures/orderForm/selectors'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

interface Changes {
  leverage?: number
  currency?: string
}

const isLeverageChangingSelector = createLoadingSelector(updateLeveragePreference)
const isCurrencyChangingSelector = createLoadingSelector(updatePnlPreference)
const isSubmittingSelector = (state: RootState) =>
  isLeverageChangingSelector(state) || isCurrencyChangingSelector(state)

const ERRORS = {
  leverage: futuresCreateOrderLeveragePreferencesErrorSelector,
  currency: futuresCreateOrderPnlPreferencesErrorSelector,
}

/** Stores what the user has changed of a position, and closes the panel once all of it holds. */
export const usePreferencesUpdate = (instrument: string) => {
  const { t } = useTranslation()
  const store = useStore<RootState>()
  const leave = useLeaveScreen()
  const isSubmitting = useSelector(isSubmittingSelector)
  const sent = useRef<Changes>(undefined)

  const finish = useEffectEvent(() => {
    const changes = sent.current
    if (!changes) return
    sent.current = undefined
    const hasFailed = (name: keyof Changes) => changes[name] !== undefined && !!ERRORS[name](store.getState())
    if (hasFailed('currency')) {
      const isUnknown = ERRORS.currency(store.getState()) === OUTCOME_UNKNOWN
      ToastService.show({
        title: t(isUnknown ? 'Errors.noAnswer.title' : 'EditFuturesTrade.errors.profitCurrencyTitle'),
        text: t(`EditFuturesTrade.errors.${isUnknown ? 'changeUnknown' : 'profitCurrency'}`),
        tone: 'negative',
        about: updatePnlPreference.type,
      })
    } else if (!hasFailed('leverage')) leave()
  })
  useEffect(() => {
    if (!isSubmitting) finish()
  }, [isSubmitting])

  const submit = (changes: Changes) => {
    const { leverage, currency } = changes
    sent.current = changes
    if (leverage !== undefined) store.dispatch(updateLeveragePreference(leverage, instrument))
    if (currency !== undefined) store.dispatch(updatePnlPreference(currency, instrument))
  }
  return { isSubmitting, submit }
}
