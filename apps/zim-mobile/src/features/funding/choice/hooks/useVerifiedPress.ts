import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { setVerificationFlowOrigin } from '@veltra/app-shared/appState/actions'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { ToastService } from '@veltra/common-components/toast'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { haveDocumentsFailedSelector } from '@veltra/onboarding/state/documentSelectors'
import { isExpressSelector } from '@veltra/onboarding/state/tierSelectors'
import { loadDocuments } from '@veltra/onboarding/state/verificationActions'
import { useVerifyButton } from '@veltra/onboarding/useVerifyButton'
import { verificationStatusSelector } from '@veltra/onboarding/verification'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { loadAccountProfile, loadAccountSettings } from '@veltra/user-account/actions'
import { hasAccountFailedSelector } from '@veltra/user-account/identity'
import type { MethodRowProps } from '../components/MethodRowProps'

interface VerifiedPress extends Pick<MethodRowProps, 'waiting' | 'setWaiting'> {
  assetId: string
  event: string
  /** As people call it. */
  depositMethod: string
  start: () => void
}

const hasFailedSelector = (state: RootState) =>
  hasAccountFailedSelector(state) || haveDocumentsFailedSelector(state)

/**
 * Gives the press of a method that is only for who is verified. All others hear how to get there. The method is busy while
 * it isn't known which of them the user is.
 */
export const useVerifiedPress = ({
  assetId,
  event,
  depositMethod,
  start,
  waiting,
  setWaiting,
}: VerifiedPress) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const { onVerifyPress } = useVerifyButton()
  const status = useSelector(verificationStatusSelector)
  const hasFailed = useSelector(hasFailedSelector)
  const isFocused = useIsFocused()
  const isBusy = waiting === depositMethod
  const isKnown = status !== 'notLoaded'

  // The last digits of a social security number are enough for money.
  const isVerified = useSelector(isExpressSelector) || status === 'verified'

  const goOn = () => {
    const location = isVerified ? 'funding flow' : 'empty state'
    trackEvent(event, { method: depositMethod, assetId, location })
    if (isVerified) return start()
    // The panel speaks of a verification that has begun.
    if (status !== 'notStarted') {
      return navigate(Routes.DepositMethodEmptyStateAdditionalVerificationPanel, { depositMethod })
    }
    dispatch(setVerificationFlowOrigin('funding'))
    onVerifyPress()
  }

  const settle = useEffectEvent(() => {
    setWaiting()
    if (!isFocused) return
    if (isKnown) goOn()
    else ToastService.show({ title: t('Components.listState.failed'), tone: 'negative' })
  })
  const hasEnded = isBusy && (isKnown || hasFailed || !isFocused)
  useEffect(() => {
    if (hasEnded) settle()
  }, [hasEnded])

  const onPress = () => {
    if (isKnown) return goOn()
    for (const load of [loadAccountProfile, loadAccountSettings, loadDocuments]) dispatch(load())
    setWaiting(depositMethod)
  }
  return { onPress, isBusy }
}
