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

const SEPA = { method: 'SEPA_TYPES.REGULAR.TITLE', speed: 'SEPA_TYPES.REGULAR.PROCESSING_TIME' }
const SEPA_INSTANT = { method: 'SEPA_TYPES.INSTANT.TITLE', speed: 'SEPA_TYPES.INSTANT.PROCESSING_TIME' }
const FASTER_PAYMENTS = { method: `${TEXTS}.methodFPS`, speed: `${TEXTS}.speedFPS` }

const getNetwork = ({ assetId, isSepaInstant }: Payment) => {
  if (isSepaInstant) return SEPA_INSTANT
  return assetId === 'GBP' ? FASTER_PAYMENTS : SEPA
}

/** What there is to know of a payment besides its amount. */
export const usePaymentDetails = (payment: Payment): TransferDetail[] => {
  const { t } = useTranslation()
  const recipient = useSelector(plaidEuAddressName)
  const reference = useSelector(accountIibanSelector)
  const { method, speed } = getNetwork(payment)
  return [
    [`${TEXTS}.recipient`, recipient],
    [`${TEXTS}.method`, t(method)],
    ['Funding.plaid.depositAmount.PROCESSING_TIME', t(speed)],
    ...(reference ? [[`${TEXTS}.reference`, reference] as const] : []),
    [`${TEXTS}.yourBank`, payment.institutionName, 2, 'middle'],
  ]
}
