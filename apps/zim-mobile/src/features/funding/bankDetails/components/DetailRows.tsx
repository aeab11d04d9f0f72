import { useTranslation } from 'react-i18next'
import { InfoCircle } from '@veltra/design/icons/InfoCircle'
import type { FiatDepositInformation } from '@veltra/funding/details/fiatDepositDetails'
import { AustralianInfoRows } from './AustralianInfoRows'
import { BankInfoRow } from './BankInfoRow'

interface DetailRowsProps {
  assetId: string
  /** The name of the method. */
  method?: string
  details: FiatDepositInformation
}

type Row = readonly [title: string, value?: string | null, explanation?: string]

const listRows = ({ name, address, bank }: FiatDepositInformation, method?: string): readonly Row[] => [
  ['Funding.bankDetails.accountName', name, 'accountNameExplanation'],
  ['Funding.bankDetails.transitNumber', bank?.transit],
  ['Funding.bankDetails.institutionNumber', bank?.institution],
  ['Funding.bankDetails.sortCode', bank?.sort?.replaceAll(' ', '-'), 'sortCodeExplanation'],
  ['Funding.bankDetails.iban', bank?.iban, 'iibanExplanation'],
  ['Funding.bankDetails.swiftOrBic', bank?.bic || bank?.swift, 'swiftOrBicExplanation'],
  ['DEPOSITS.DETAILS.ITEMS.BANK_BANK_CODE', bank?.bank_code],
  ['DEPOSITS.DETAILS.ITEMS.BANK_BRANCH', bank?.branch],
  ['Funding.bankDetails.accountNumber', bank?.account],
  ['Funding.bankDetails.routingNumber', bank?.routing],
  ['Funding.bankDetails.bankName', bank?.name],
  ['Funding.bankDetails.bankAddress', bank?.address],
  [method === 'BLINC' ? 'DEPOSITS.DETAILS.ITEMS.BLINC_ID' : 'Funding.bankDetails.companyAddress', address],
  ['Funding.bankDetails.branchAddress', bank?.branch_address],
]

/** All that the user's bank asks for. */
export const DetailRows = ({ assetId, method, details }: DetailRowsProps) => {
  const { t } = useTranslation()
  return (
    <>
      <BankInfoRow
        title={t('Funding.bankDetails.reference')}
        value={details.reference}
        explanation={t('Funding.bankDetails.referenceExplanation')}
        Icon={InfoCircle}
      />
      {assetId === 'AUD' ? (
        <AustralianInfoRows
          miscDepositDetails={(details.miscellaneous ?? {}) as Record<string, string>}
          accountName={method === 'PayID' ? undefined : details.name}
        />
      ) : (
        listRows(details, method).map(([title, value, explanation]) => (
          <BankInfoRow
            key={title}
            title={t(title)}
            value={value}
            explanation={explanation && t(`Funding.bankDetails.${explanation}`)}
          />
        ))
      )}
    </>
  )
}
