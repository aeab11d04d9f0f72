import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import type { TransferDetail } from '@veltra/common-components/transfer-views'
import { calculateStaticFundingFees } from '@veltra/funding/methods/fees'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { accountProfileFullNameSelector, userEmailSelector } from '@veltra/user-account/identity'
import { getMode, WAYS, type InteracMethod } from '../ways'

const KEY = 'Funding.interac'

/** What it costs, what arrives, how, and whose it has to be. */
export const useInteracConfirmationInfoList = (amount: number, assetId: string, method: InteracMethod) => {
  const { t } = useTranslation()
  const { getFormattedValueAndCommonName: format } = useGetFormattedValueAndCommonName({ assetId })
  const mode = getMode(method)
  const { feeAmount, netAmount } = calculateStaticFundingFees({
    mode,
    isFiat: true,
    feeIncluded: true,
    methodModel: method,
    amount,
    fundingDecimals: 2,
  })
  const infoList: readonly TransferDetail[] = [
    [`${KEY}.confirmation.fee`, format(feeAmount.toString())],
    [WAYS[mode].netAmount, format(netAmount.toString())],
    [`${KEY}.confirmation.method`, t(`${KEY}.displayName`)],
    [`${KEY}.processingTime`, t(`${KEY}.processingTimeValue`)],
    [`${KEY}.confirmation.email`, useSelector(userEmailSelector) ?? ''],
    [`${KEY}.confirmation.accountName`, useSelector(accountProfileFullNameSelector) ?? ''],
  ]
  return { infoList }
}
