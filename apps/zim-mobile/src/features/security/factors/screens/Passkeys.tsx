import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { Passkeys as PasskeysView } from '@veltra/security/two-factor/screens/Passkeys'
import { useStepUpReturn } from '../hooks/useStepUpReturn'
import { useTextsOf } from '../hooks/useTextsOf'

export const Passkeys = () => {
  const { navigate, goBack } = useNavigation()
  return (
    <PasskeysView
      {...useStepUpReturn()}
      translations={useTextsOf('passkeys')}
      onBack={goBack}
      onPressEditPasskey={passkey => navigate(Routes.EditPasskeyPanel, passkey)}
      onPressRemovePasskey={passkey => navigate(Routes.RemovePasskeyPanel, passkey)}
      onPressCannotRemoveLast2FAMethod={() => navigate(Routes.CannotRemoveLast2FAMethodPanel)}
    />
  )
}
