import { useTranslation } from 'react-i18next'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { FlowSuccess } from '../components/FlowSuccess'

export const AppTfaSuccess = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  return (
    <FlowSuccess
      illustration="tfa"
      title={t('Security.tfaEnabled')}
      text={t('Security.appTfaEnabled')}
      buttonText={t('Shared.continue')}
      onPress={() => navigate(Routes.AppTfaStoreCode)}
    />
  )
}
