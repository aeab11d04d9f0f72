import { useRef } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import type { SwipeButtonRef } from '@veltra/design/swipe-to-confirm'
import { NumberValue } from '@veltra/framework/NumberValue'
import { useSubmitFunding } from '@veltra/funding/flow/useSubmitFunding'
import {
  interacCreateWithdrawalResponseSelector,
  interacErrorSelector,
} from '@veltra/funding/interac/selectors'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { accountIibanSelector, userEmailSelector } from '@veltra/user-account/identity'
import { getMode, WAYS } from '../ways'

/** Sends what the user has reviewed, and leads on from its answer. */
export const useInteracReview = () => {
  const dispatch = useDispatch()
  const { navigate, resetTo, goBack: back } = useNavigation()
  const params = useParams<Routes.InteracConfirmation>()
  const { assetId, amount, method } = params
  const mode = getMode(method)
  const { event, create, reset, outcomeSelector } = WAYS[mode]
  const { getFormattedValue } = useGetFormattedValueAndCommonName({ assetId })
  const email = useSelector(userEmailSelector) ?? ''
  const facts = { assetId, amount, accountIiban: useSelector(accountIibanSelector) }
  const error = useSelector(interacErrorSelector)
  const { reference_id: referenceId } = useSelector(interacCreateWithdrawalResponseSelector) ?? {}
  const swipeRef = useRef<SwipeButtonRef>(null)

  const { isOver, isSending, isBusy, isProtected, confirm } = useSubmitFunding({
    asset: assetId,
    mode,
    type: create.type,
    outcome: useSelector(outcomeSelector),
    send: otp => {
      trackEvent(`${event} Executed`, facts)
      const request = {
        asset: assetId,
        amount: new NumberValue(amount).toString(),
        method: method.name,
        needsActivation: method.needs_activation ?? false,
      }
      dispatch(create({ ...request, ...(otp && { otp }) }))
    },
    reset: () => dispatch(reset()),
    onAccepted: () => {
      const formattedAmount = getFormattedValue(amount)
      resetTo(Routes.InteracSuccess, { ...params, formattedAmount, email, referenceId })
    },
    onRefused: refusal => {
      trackEvent(`${event} Error`, { error: refusal.value, ...facts })
      dispatch(reset())
      navigate(Routes.InteracError, { error: refusal })
    },
    onCancel: () => swipeRef.current?.reset(),
  })
  useBlockScreenWhileLoading(isSending)

  return {
    ...params,
    isOver,
    isSending,
    isConfirmLoading: isBusy,
    swipeRef,
    onConfirm: () => {
      trackEvent(`${event} Confirmed`, facts)
      if (isProtected) trackEvent(`${event} TFA Requested`, { error, ...facts })
      confirm()
    },
    onBack: () => {
      trackEvent(`${event} Review Cancel`, facts)
      back()
    },
  }
}
