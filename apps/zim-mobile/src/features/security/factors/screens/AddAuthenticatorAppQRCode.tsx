import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { AddAuthenticatorAppQRCode as QRCodeView } from '@veltra/security/two-factor/screens/AddAuthenticatorAppQRCode'
import { useTextsOf } from '../hooks/useTextsOf'

export const AddAuthenticatorAppQRCode = () => {
  const { navigate, goBack } = useNavigation()
  return (
    <QRCodeView
      translations={useTextsOf('addAuthenticatorAppQRCode')}
      onBack={goBack}
      onPressContinue={() => navigate(Routes.AddAuthenticatorAppEnterCode)}
    />
  )
}
