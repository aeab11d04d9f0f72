import { useTranslation } from 'react-i18next'
import { PayPalSvg } from '@veltra/common-components/brand-marks'
import { ChoiceCard } from './ChoiceCard'

interface PayPalAccountSelectButtonProps {
  accountId: string
  /** As the exchange shows the account. */
  name: string
  onPress: (accountId: string) => void
}

export const PayPalAccountSelectButton = ({ accountId, name, onPress }: PayPalAccountSelectButtonProps) => {
  const { t } = useTranslation()
  return (
    <ChoiceCard
      icon={<PayPalSvg size={32} />}
      title={t('Funding.paypal.depositMethod.title')}
      details={name}
      onPress={() => onPress(accountId)}
    />
  )
}
