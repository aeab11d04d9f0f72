import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { hasPasscodeSelector, loadUserSession, setShowPasscodeScreen } from '@veltra/authentication/zimAuth'
import { GenericErrorScreen } from '@veltra/common-components/empty-states'
import { signOut } from '@veltra/framework/signOut'

/** After a failed unlock: another try, or out. */
export const RetryBiometrics = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const hasPasscode = useSelector(hasPasscodeSelector)

  const retry = () => {
    if (hasPasscode) dispatch(setShowPasscodeScreen(true))
    dispatch(loadUserSession())
  }

  return (
    <GenericErrorScreen
      title={t('Login.loginErrorTitle')}
      description={t('Login.loginErrorText')}
      actions={[
        { text: t('Login.retry'), emphasis: 'high', onPress: retry },
        { text: t('Login.logout'), emphasis: 'medium', onPress: () => dispatch(signOut('Invalid')) },
      ]}
    />
  )
}
