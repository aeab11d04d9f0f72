import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import type { TransferDetail } from '@veltra/common-components/transfer-views'
import { plaidEuAddressName } from '@veltra/funding/plaidEU/selectors'
import { accountIibanSelector } from '@veltra/user-account/identity'

const TEXTS = 'Funding.plaid.confirmation'

interface Payment {
  assetId: string
  institutionName: string
  isSepaInstant?: boolean
}

const getMethodText = ({ assetId, isSepaInstant }: Payment) => {
  if (isSepaInstant) return 'SEPA_TYPES.INSTANT.TITLE'
  return assetId === 'GBP' ? `${TEXTS}.methodFPS` : 'SEPA_TYPES.REGULAR.TITLE'
}

/** What there is to know of a payment besides its amount. */
export const usePaymentDetails = (payment: Payment): TransferDetail[] => {
  const { t } = useTranslation()
  const recipient = useSelector(plaidEuAddressName)
  const reference = useSelector(accountIibanSelector)
  const speed = payment.isSepaInstant ? 'INSTANT' : 'REGULAR'
  return [
    [`${TEXTS}.recipient`, recipient],
    [`${TEXTS}.method`, t(getMethodText(payment))],
    ['Funding.plaid.depositAmount.PROCESSING_TIME', t(`SEPA_TYPES.${speed}.PROCESSING_TIME`)],
    ...(reference ? [[`${TEXTS}.reference`, reference] as const] : []),
    [`${TEXTS}.yourBank`, payment.institutionName, 2, 'middle'],
  ]
}
