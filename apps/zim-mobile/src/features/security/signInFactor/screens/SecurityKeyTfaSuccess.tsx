import { useTranslation } from 'react-i18next'
import { FlowSuccess } from '../components/FlowSuccess'

export const SecurityKeyTfaSuccess = () => {
  const { t } = useTranslation()
  return (
    <FlowSuccess
      illustration="yubikey"
      title={t('Security.tfaEnabled')}
      text={t('Security.securityKeyTfaEnabled')}
      buttonText={t('Shared.done')}
    />
  )
}
