import { useTranslation } from 'react-i18next'
import type { PlaidBank } from '@veltra/api/operations/linkedAccountRecords'
import { PlaidUSBankSelectButton } from '@veltra/funding/components/PlaidUSBankSelectButton'
import { useInstitutionLogo } from '../hooks/useInstitutionLogo'

interface BankAccountCardProps {
  bank?: PlaidBank
  account?: PlaidBank['accounts'][number]
  onPress: () => void
}

/** An account from which the money can come; without one, the way to choose one. */
export const BankAccountCard = ({ bank, account, onPress }: BankAccountCardProps) => {
  const { t } = useTranslation()
  const name = account?.account_name ?? bank?.institution_name
  return (
    <PlaidUSBankSelectButton
      name={name ?? t('Funding.plaid.chooseAccount')}
      accountNumber={account?.account_number ?? ''}
      logo={useInstitutionLogo(bank?.institution_id)}
      needsReauthorization={bank?.status === 'needs_update'}
      onPress={onPress}
    />
  )
}
