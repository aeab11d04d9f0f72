import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { StaticPassword as StaticPasswordView } from '@veltra/security/two-factor/screens/StaticPassword'
import { useTextsOf } from '../hooks/useTextsOf'

export const StaticPassword = () => {
  const { navigate, goBack } = useNavigation()
  return (
    <StaticPasswordView
      translations={useTextsOf('staticPassword')}
      onBack={goBack}
      onPressRemoveStaticPassword={password => navigate(Routes.RemoveStaticPasswordPanel, password)}
      onPressCannotRemoveLast2FAMethod={() => navigate(Routes.CannotRemoveLast2FAMethodPanel)}
    />
  )
}
