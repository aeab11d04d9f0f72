import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { appConnectionStatusSelector } from '@veltra/app-shared/appShared'
import { NO_ANSWER } from '@veltra/authentication/fetchCsrfAuth'
import {
  hasPasscodeSelector,
  loadUserSession,
  loginErrorSelector,
  setShowPasscodeScreen,
} from '@veltra/authentication/zimAuth'
import { GenericErrorScreen } from '@veltra/common-components/empty-states'
import { signOut } from '@veltra/framework/signOut'

/** After a failed unlock: another try, or out. */
export const RetryBiometrics = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const hasPasscode = useSelector(hasPasscodeSelector)
  const isConnected = useSelector(appConnectionStatusSelector) === 'CONNECTED'
  const failure = useSelector(loginErrorSelector) === NO_ANSWER ? 'noAnswer' : 'loginError'
  const isExchangeSilent = failure === 'noAnswer' && isConnected

  const retry = () => {
    if (hasPasscode) dispatch(setShowPasscodeScreen(true))
    dispatch(loadUserSession())
  }

  return (
    <GenericErrorScreen
      title={t(`Login.${failure}Title`)}
      description={t(isExchangeSilent ? 'Login.exchangeSilentText' : `Login.${failure}Text`)}
      actions={[
        { text: t('Login.retry'), emphasis: 'high', onPress: retry },
        { text: t('Login.logout'), emphasis: 'medium', onPress: () => dispatch(signOut('Invalid')) },
      ]}
    />
  )
}
