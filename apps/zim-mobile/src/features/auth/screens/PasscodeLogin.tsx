import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { loadUserSession, passcodeTriesSelector } from '@veltra/authentication/zimAuth'
import { PasscodeEntry } from '../components/PasscodeEntry'

const TRIES_BEFORE_WARNING = 3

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
      errorText={tries >= TRIES_BEFORE_WARNING ? t('Login.triesWarning') : undefined}
      onPasscode={passcode => dispatch(loadUserSession(passcode))}
    />
  )
}
