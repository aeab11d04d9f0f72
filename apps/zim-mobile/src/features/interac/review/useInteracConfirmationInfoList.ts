import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import type { TransferDetail } from '@veltra/common-components/transfer-views'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { accountProfileFullNameSelector, userEmailSelector } from '@veltra/user-account/identity'
import { getMode, WAYS, type InteracMethod } from '../ways'
import { getInteracFees } from './getInteracFees'

const KEY = 'Funding.interac'

/** What it costs, what arrives, how, and whose it has to be. */
export const useInteracConfirmationInfoList = (amount: number, assetId: string, method: InteracMethod) => {
  const { t } = useTranslation()
  const { getFormattedValueAndCommonName: format } = useGetFormattedValueAndCommonName({ assetId })
  const { feeAmount, netAmount } = getInteracFees(amount, method)
  const infoList: readonly TransferDetail[] = [
    [`${KEY}.confirmation.fee`, format(feeAmount.toString())],
    [WAYS[getMode(method)].netAmount, format(netAmount.toString())],
    [`${KEY}.confirmation.method`, t(`${KEY}.displayName`)],
    [`${KEY}.processingTime`, t(`${KEY}.processingTimeValue`)],
    [`${KEY}.confirmation.email`, useSelector(userEmailSelector) ?? ''],
    [`${KEY}.confirmation.accountName`, useSelector(accountProfileFullNameSelector) ?? ''],
  ]
  return { infoList }
}
