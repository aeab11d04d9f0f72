import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useStore } from 'react-redux'
import { setWasCreatePasscodeScreenShown } from '@veltra/app-shared/appState/actions'
import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { saveSession } from '@veltra/authentication/zimAuth'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import type { RootState } from '@veltra/framework/state'
import { useHandleCloseFlow } from '@veltra/navigation/useHandleCloseFlow'
import { PasscodeEntry } from '../components/PasscodeEntry'

/** Offers a passcode to who signed in on a device without a lock of its own. */
export const PasscodeCreation = () => {
  const { t } = useTranslation()
  const { dispatch, getState } = useStore<RootState>()
  const leave = useHandleCloseFlow()
  const isAnswered = useRef(false)

  const answer = (passcode?: string) => {
    if (isAnswered.current) return
    isAnswered.current = true
    dispatch(saveSession(passcode))
    leave()
  }
  const skip = () => answer()

  useAndroidBackButton(() => {
    skip()
    return true
  })
  useUnmount(() => {
    // The back button of a browser skips the question too.
    if (!isAnswered.current && isAuthenticatedSelector(getState())) dispatch(saveSession())
    dispatch(setWasCreatePasscodeScreenShown(true))
  })

  return (
    <PasscodeEntry titleText={t('Login.createPasscodeTitle')} length={6} onPasscode={answer} onSkip={skip} />
  )
}
