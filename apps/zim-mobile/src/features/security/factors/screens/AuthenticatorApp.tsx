import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { AuthenticatorApp as AuthenticatorAppView } from '@veltra/security/two-factor/screens/AuthenticatorApp'
import { useStepUpReturn } from '../hooks/useStepUpReturn'
import { useTextsOf } from '../hooks/useTextsOf'

export const AuthenticatorApp = () => {
  const { navigate, goBack } = useNavigation()
  return (
    <AuthenticatorAppView
      {...useStepUpReturn()}
      translations={useTextsOf('authenticatorApp')}
      onBack={goBack}
      onPressAddAuthenticatorApp={() => navigate(Routes.AddAuthenticatorAppQRCode)}
      onPressEditAuthenticatorApp={app => navigate(Routes.EditAuthenticatorAppPanel, app)}
      onPressRemoveAuthenticatorApp={app => navigate(Routes.RemoveAuthenticatorAppPanel, app)}
      onPressCannotRemoveLast2FAMethod={() => navigate(Routes.CannotRemoveLast2FAMethodPanel)}
    />
  )
}
