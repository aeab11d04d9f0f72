import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useListTwoFactorConfigurations } from '@veltra/security/two-factor/useListTwoFactorConfigurations'
import { OtherMethodsSheet } from '../components/OtherMethodsSheet'

/** Offers other methods to who confirms a change of the account's security. */
export const OtherTfaMethodsPanel = () => {
  const { navigate } = useNavigation()
  const params = useParams<Routes.OtherTfaMethodsPanel>()
  const main = useListTwoFactorConfigurations({ configurationType: 'main' })
  const masterKeys = useListTwoFactorConfigurations({ configurationType: 'secret' })
  const { currentMethod, tfaMethodId, onSuccessRedirection } = params
  return (
    <OtherMethodsSheet
      main={main.data}
      masterKeys={masterKeys.data}
      currentMethod={currentMethod}
      currentId={tfaMethodId}
      scope="step_up"
      // The prompt beneath goes on with the new method.
      onChoose={(method, id) => navigate(Routes.StepUpTfaView, { method, id, onSuccessRedirection })}
    />
  )
}
