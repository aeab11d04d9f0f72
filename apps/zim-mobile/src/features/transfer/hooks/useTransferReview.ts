import { useRoute } from '@react-navigation/native'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import { ToastService } from '@veltra/common-components/toast'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { createLoadingSelector } from '@veltra/framework/loading'
import { NumberValue } from '@veltra/framework/NumberValue'
import { useReviewOnce } from '@veltra/funding/flow/useReviewOnce'
import { INSUFFICIENT_FUNDS_ERROR } from '@veltra/futures/api/FuturesApiService'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useTellUnknownOutcome } from '@veltra/portfolio/history/useTellUnknownOutcome'
import {
  getOtherWallet,
  transferFunds,
  transferOfReviewSelector,
  type TransferOutcome,
} from '../state/transfer'

const isTransferRunningSelector = createLoadingSelector(transferFunds)

/** Sends the reviewed transfer once the user has swiped, and leads on from its answer. */
export const useTransferReview = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { resetTo } = useNavigation()
  const { key: reviewId } = useRoute()
  const params = useParams<Routes.TransferReview>()
  const { assetName, transferTo, amount } = params
  const { isOver, finish } = useReviewOnce()
  const tellUnknownOutcome = useTellUnknownOutcome()
  const whenInFront = useWhenInFront()
  const attempt = useParameterizedSelector(transferOfReviewSelector, { reviewId })
  const isSubmitting = attempt?.status === 'sent'
  const isRunning = useSelector(isTransferRunningSelector)
  useBlockScreenWhileLoading(isSubmitting)

  const transfer = {
    asset: assetName,
    // What was typed may end with a point.
    amount: new NumberValue(amount).toString(),
    to: transferTo,
    from: getOtherWallet(transferTo),
  }
  const tell = useEffectEvent(async (outcome: TransferOutcome) => {
    if (outcome.status === 'refused') {
      trackEvent('Transfer Rejection', { ...transfer, error: outcome.message })
      const isShort = outcome.message === INSUFFICIENT_FUNDS_ERROR
      const text = t(isShort ? 'Transfer.errorNoFunds' : 'Transfer.errorGeneric')
      return ToastService.show({ title: t('Transfer.errorTitle'), text, tone: 'negative' })
    }
    finish()
    if (!(await whenInFront())) return
    if (outcome.status === 'unknown') return tellUnknownOutcome(t('Transfer.unknownOutcome'))
    trackEvent('Transfer Success', transfer)
    resetTo(Routes.TransferSuccess, params)
  })
  useEffect(() => {
    if (attempt && attempt.status !== 'sent') void tell(attempt)
  }, [attempt])

  return {
    ...params,
    isOver,
    isSubmitting,
    /** What became of an earlier one is still being found out. */
    isBlocked: isRunning && !isSubmitting,
    submit: () => {
      trackEvent('Transfer Submitted')
      dispatch(transferFunds(reviewId, transfer))
    },
  }
}
