import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { loadUserSession, passcodeTriesSelector } from '@veltra/authentication/zimAuth'
import { createLoadingSelector } from '@veltra/framework/loading'
import { PasscodeEntry } from '../components/PasscodeEntry'

const TRIES_BEFORE_WARNING = 3
const isCheckingSelector = createLoadingSelector(loadUserSession)

/** Unlocks the session that is stored with a passcode. */
export const PasscodeLogin = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const tries = useSelector(passcodeTriesSelector)

  return (
    <PasscodeEntry
      titleText={t('Login.passcodeLoginTitle')}
      length={6}
      passcodeTry={tries}
      isChecking={useSelector(isCheckingSelector)}
      errorText={tries >= TRIES_BEFORE_WARNING ? t('Login.triesWarning') : undefined}
      onPasscode={passcode => dispatch(loadUserSession(passcode))}
    />
  )
}
