import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import type { CreateTfaResult } from '@veltra/api/operations/secondFactorRecords'
import { showDialog } from '@veltra/platform/dialogs'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { createTfa, setStepUpData } from '@veltra/security/state/actions'
import { createTfaChallengeSelector, securityErrorSelector } from '@veltra/security/state/selectors'
import { STEP_UP_REQUIRED } from '@veltra/security/two-factor/useSecretMutation'
import { useCloseFlow } from '../components/SetupFlow'

type Method = CreateTfaResult['type']

/** Tells why the set-up can't go on, and closes it. */
const useSetupFailure = (method: Method) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const close = useCloseFlow()
  const isFocused = useIsFocused()
  const { message, errorCode } = useSelector(securityErrorSelector)
  // A code is entered on a screen of its own, which tells what was wrong with it.
  const hasFailed = !!message && (method === 'webauthn' || !errorCode)

  const tell = useEffectEvent(async () => {
    const isStepUpMissing = message === STEP_UP_REQUIRED
    // The exchange takes the token no longer, so the next try has to ask for a new one.
    if (isStepUpMissing) dispatch(setStepUpData())
    await showDialog({
      title: t(isStepUpMissing ? 'Security.stepUpError' : 'Shared.error'),
      message: t(isStepUpMissing ? 'Security.stepUpErrorDescription' : 'Security.appTfa.error'),
      buttons: [{ text: t('Shared.ok'), style: 'cancel' }],
      cancelable: true,
    })
    close()
  })
  useEffect(() => {
    if (hasFailed && isFocused) void tell()
  }, [hasFailed, isFocused])
  return hasFailed
}

/** What a new second factor of the sign-in is made from, asked for as the screen opens. */
export const useTfaRegistration = <Type extends Method>(method: Type) => {
  const dispatch = useDispatch()
  const challenge = useSelector(createTfaChallengeSelector)
  const hasFailed = useSetupFailure(method)
  useEffect(() => void dispatch(createTfa(method, 'main')), [dispatch, method])
  return {
    registration:
      challenge?.type === method ? (challenge as Extract<CreateTfaResult, { type: Type }>) : undefined,
    hasFailed,
  }
}
