import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { YubiKey as YubiKeyView } from '@veltra/security/two-factor/screens/YubiKey'
import { useTextsOf } from '../hooks/useTextsOf'

export const YubiKey = () => {
  const { navigate, goBack } = useNavigation()
  return (
    <YubiKeyView
      translations={useTextsOf('yubiKey')}
      onBack={goBack}
      onPressEditYubiKey={key => navigate(Routes.EditYubiKeyPanel, key)}
      onPressRemoveYubiKey={key => navigate(Routes.RemoveYubiKeyPanel, key)}
      onPressCannotRemoveLast2FAMethod={() => navigate(Routes.CannotRemoveLast2FAMethodPanel)}
    />
  )
}
