import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { MoneyEnd } from '@veltra/api/createMoneyEpic'
import { askToRepeat, isOnItsWay } from '@veltra/api/lostMoney'
import { findReason, getApiErrorCode } from '@veltra/api/errorCodes'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import { useMoneyRequest } from '@veltra/common-components/hooks/useMoneyRequest'
import { ToastService } from '@veltra/common-components/toast'
import { NumberValue } from '@veltra/framework/NumberValue'
import { useReviewOnce } from '@veltra/funding/flow/useReviewOnce'
import { INSUFFICIENT_FUNDS_ERROR } from '@veltra/futures/api/FuturesApiService'
import { Routes } from '@veltra/navigation/Routes'
import { useLeaveFlow } from '@veltra/navigation/useLeaveScreen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { readReason } from '../state/readReason'
import { getOtherWallet, transferFunds } from '../state/transfer'

const BUSY = { name: 'busy' } as const

/** Sends the reviewed transfer once the user has swiped, and leads on from its answer. */
export const useTransferReview = () => {
  const { t } = useTranslation()
  const { resetTo } = useNavigation()
  const params = useParams<Routes.TransferReview>()
  const { assetName, transferTo, amount } = params
  const { isOver, finish } = useReviewOnce()
  const leaveFlow = useLeaveFlow()
  const whenInFront = useWhenInFront()
  const [isSubmitting, setIsSubmitting] = useState(false)
  useBlockScreenWhileLoading(isSubmitting)

  const transfer = {
    asset: assetName,
    // What was typed may end with a point.
    amount: new NumberValue(amount).toString(),
    to: transferTo,
    from: getOtherWallet(transferTo),
  }
  const tellRefusal = (error: unknown) => {
    const reason = readReason(error)
    trackEvent('Transfer Rejection', { ...transfer, error: reason })
    const text =
      reason === INSUFFICIENT_FUNDS_ERROR
        ? t('Transfer.errorNoFunds')
        : (findReason(getApiErrorCode(error)) ?? t('Transfer.errorGeneric'))
    ToastService.show({ title: t('Transfer.errorTitle'), text, tone: 'negative', about: transferFunds.type })
  }
  const request = useMoneyRequest(end => {
    if (end.name === 'refused') tellRefusal(end.error)
  })
  const leadOn = async (end: MoneyEnd) => {
    if (end.name === 'busy') return
    if (end.name === 'refused') return tellRefusal(end.error)
    finish()
    if (!(await whenInFront())) return
    // The search for it tells. Nobody sends it again from here.
    if (end.name === 'unknown') return leaveFlow()
    trackEvent('Transfer Success', transfer)
    resetTo(Routes.TransferSuccess, params)
  }

  return {
    ...params,
    isOver,
    isSubmitting,
    submit: async () => {
      setIsSubmitting(true)
      const mayGo = !isOnItsWay('transfer', assetName) || (await askToRepeat('transfer', assetName))
      if (mayGo) trackEvent('Transfer Submitted')
      const end = mayGo ? await request(tell => transferFunds(transfer, tell)) : BUSY
      setIsSubmitting(false)
      await leadOn(end)
    },
  }
}
