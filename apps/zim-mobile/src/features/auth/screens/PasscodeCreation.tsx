import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { setWasCreatePasscodeScreenShown } from '@veltra/app-shared/appState/actions'
import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import {
  hasPasscodeSelector,
  isPasscodeOpenSelector,
  loadRequiredAppStartData,
  saveSession,
} from '@veltra/authentication/zimAuth'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { PasscodeEntry } from '../components/PasscodeEntry'

/**
 * Offers a passcode to who signed in on a device without a lock of its own. It stays until the passcode holds: who closed the
 * app before would have none, and not know it.
 */
export const PasscodeCreation = () => {
  const { t } = useTranslation()
  const { dispatch, getState } = useStore<RootState>()
  const { closeFlow: leave } = useNavigation()
  const whenInFront = useWhenInFront()
  const isAnswered = useRef(false)
  const { running, hasFailed } = useSelector((state: RootState) => getLoading(state, saveSession))
  const hasPasscode = useSelector(hasPasscodeSelector)
  const isOpen = useSelector(isPasscodeOpenSelector)
  const [wasOpen] = useState(isOpen)
  const [failures, setFailures] = useState(0)

  /** A passcode that was made up in another tab stays. The account is still to be loaded here. */
  const goOnWithout = () =>
    dispatch(hasPasscodeSelector(getState()) ? loadRequiredAppStartData() : saveSession())
  const answer = (passcode?: string) => {
    if (isAnswered.current) return
    isAnswered.current = true
    if (passcode) return void dispatch(saveSession(passcode))
    goOnWithout()
    leave()
  }
  const skip = () => answer()

  const isOver = hasPasscode || (wasOpen && !isOpen)
  const goOn = useEffectEvent(async () => {
    if (await whenInFront()) leave()
  })
  useEffect(() => {
    if (isOver) void goOn()
  }, [isOver])
  const offerAgain = useEffectEvent(() => {
    isAnswered.current = false
    setFailures(count => count + 1)
  })
  useEffect(() => {
    if (hasFailed) offerAgain()
  }, [hasFailed])

  useAndroidBackButton(() => {
    skip()
    return true
  })
  useUnmount(() => {
    // The back button of a browser skips the question too, and another tab may have answered it.
    if (!isAnswered.current && isAuthenticatedSelector(getState())) goOnWithout()
    dispatch(setWasCreatePasscodeScreenShown(true))
  })

  return (
    <PasscodeEntry
      titleText={t('Login.createPasscodeTitle')}
      length={6}
      passcodeTry={failures}
      isChecking={running > 0}
      errorText={hasFailed ? t('Shared.error') : undefined}
      onPasscode={answer}
      onSkip={running > 0 ? undefined : skip}
    />
  )
}
