import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import type { StepUpTokenScope } from '@veltra/api/enumerations'
import { translateApiErrorCode, type ApiErrorCode } from '@veltra/api/errorCodes'
import { SEGMENTATION } from '@veltra/api/segmentation'
import { createStepUpToken, setStepUpError } from '@veltra/security/state/actions'
import {
  createStepUpTokenLoadingSelector,
  stepUpDataSelector,
  stepUpErrorSelector,
} from '@veltra/security/state/selectors'
import { isWrongAnswer } from '@veltra/security/two-factor/explainFailure'
import { mapTfaErrorMessage } from '@veltra/security/two-factor/mapTfaErrorMessage'
import { isStepUpTokenValid } from '@veltra/security/two-factor/stepUpToken'
import { usePrepareTfaChallenge } from '@veltra/security/two-factor/usePrepareTfaChallenge'
import { useTfaPrompt } from '@veltra/security/two-factor/useTfaPrompt'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { dismissKeyboard } from '@veltra/platform/keyboard'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { loadTfaChallenge } from '@veltra/user-account/actions'
import { mainTfaMethodSelector } from '@veltra/user-account/tradingProtection'

interface StepUpOptions {
  /** Not for a panel over a screen that has fetched what a passkey signs. */
  fetchChallengeOnMount?: boolean
  /** Called once, when the user has confirmed who they are. */
  onComplete: () => void
}

/** Has the user confirm who they are by the second factor of their sign-in. */
export const useStepUp = (
  scope: StepUpTokenScope,
  { fetchChallengeOnMount = true, onComplete }: StepUpOptions,
) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const method = useSelector(mainTfaMethodSelector)
  const stepUpData = useSelector(stepUpDataSelector)
  const error = useSelector(stepUpErrorSelector)
  const { isLoadingTfaChallenge, tfaChallenge } = usePrepareTfaChallenge(method, 'main', {
    fetchOnMount: fetchChallengeOnMount,
  })
  const { navigate } = useNavigation()
  const whenInFront = useWhenInFront()
  const isWaiting = useRef(false)

  const { begin } = useTfaPrompt({
    onComplete: otp => {
      if (!otp) return
      dispatch(createStepUpToken(scope, { otp }))
      // A passkey signs nothing twice.
      if (method === 'webauthn') dispatch(loadTfaChallenge('main', SEGMENTATION.Feature.Withdrawal))
    },
    onCancel: () => {
      isWaiting.current = false
    },
  })

  const open = (refusal?: string) => {
    if (!method) return
    isWaiting.current = true
    begin()
    dismissKeyboard()
    navigate(Routes.StepUpTfaInput, {
      action: 'main',
      method,
      challenge: tfaChallenge,
      error: refusal,
    })
  }

  const goOn = useEffectEvent(async () => {
    if (!isWaiting.current || !isStepUpTokenValid(stepUpData)) return
    isWaiting.current = false
    // The user may have opened something else while their answer was being checked.
    if (await whenInFront()) onComplete()
  })
  useEffect(() => void goOn(), [stepUpData])

  // The prompt has closed with its answer. It opens again to tell what was wrong with it.
  const askAgain = useEffectEvent(async (code: ApiErrorCode) => {
    if (!isWaiting.current) return
    dispatch(setStepUpError())
    if (!(await whenInFront())) return
    open(isWrongAnswer(code) ? t(mapTfaErrorMessage(method)) : translateApiErrorCode(code))
  })
  useEffect(() => {
    if (error && !isLoadingTfaChallenge) void askAgain(error)
  }, [error, isLoadingTfaChallenge])

  return {
    isLoadingTfaChallenge,
    createStepUpTokenLoading: useSelector(createStepUpTokenLoadingSelector),
    openStepUp: () => open(),
    stepUpData,
  }
}
