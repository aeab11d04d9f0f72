import { useTranslation } from 'react-i18next'
import { BankInfoRow } from './BankInfoRow'

interface AustralianInfoRowsProps {
  miscDepositDetails: Readonly<Record<string, string | undefined>>
  accountName?: string | null
}

/** Banks in Australia also know accounts by a PayID. */
export const AustralianInfoRows = ({ miscDepositDetails, accountName }: AustralianInfoRowsProps) => {
  const { t } = useTranslation()
  const { account, bsb, ref: payId } = miscDepositDetails
  return (
    <>
      <BankInfoRow title={t('Funding.bankDetails.accountName')} value={accountName} />
      <BankInfoRow title={t('Funding.bankDetails.accountNumber')} value={account} />
      <BankInfoRow title={t('Funding.bankDetails.bsb')} value={bsb} />
      <BankInfoRow title={t('Funding.bankDetails.payId')} value={payId} />
    </>
  )
}
