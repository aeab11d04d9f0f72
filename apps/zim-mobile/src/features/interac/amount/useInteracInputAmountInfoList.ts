import { useTranslation } from 'react-i18next'
import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'
import type { AmountInfo } from '@veltra/common-components/input-amount'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { DEPOSIT_LIMITS, WITHDRAWAL_LIMITS } from '@veltra/funding/interac/limits'
import { isDepositMethod } from '@veltra/funding/methods/methodRecord'
import type { FundingInfoList } from '@veltra/funding/routes'
import { assetSelector } from '@veltra/market-data/assets/selectors'
import { DEFAULT_DECIMAL_PRECISION } from '@veltra/market-data/constants'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { freeSpotBalanceSelector } from '@veltra/portfolio/balances/selectors'
import type { InteracMethod } from '../ways'

const DEPOSIT = 'Funding.interac.amount.deposit'
const WITHDRAWAL = 'Funding.interac.amount.withdrawal'

/** What the user has free, as a decimal text; empty while nobody knows. Rounded up it could be refused. */
const useFormattedBalance = (assetName: string) => {
  const asset = useParameterizedSelector(assetSelector, { assetName })
  const available = useParameterizedSelector(freeSpotBalanceSelector, { assetName })
  const decimals = asset?.funding_decimals ?? DEFAULT_DECIMAL_PRECISION
  return available === null ? '' : new NumberValue(available).withDecimals(decimals, true).toString()
}

/** What the user should know beside the amount; the fee and the limit open all the others. */
export const useInteracInputAmountInfoList = (assetId: string, method?: InteracMethod) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const formattedBalance = useFormattedBalance(assetId)
  const { getFormattedValueAndCommonName: format } = useGetFormattedValueAndCommonName({ assetId })

  const listPeriods = ({ DAILY, WEEKLY, MONTHLY }: Record<'DAILY' | 'WEEKLY' | 'MONTHLY', number>) =>
    [
      [`${DEPOSIT}.dailyLimit`, format(DAILY)],
      [`${DEPOSIT}.weeklyLimit`, format(WEEKLY)],
      [`${DEPOSIT}.monthlyLimit`, format(MONTHLY)],
    ] as const
  const opening = (type: 'deposit' | 'withdrawal', infoList: FundingInfoList) => ({
    onPress: () => navigate(Routes.InteracFundingInfoPanel, { infoList, type }),
  })

  const describeDeposits = (): readonly AmountInfo[] => {
    const { fee_percentage, fee_max, limits } = method ?? {}
    const percentage = formatPercentage(Number(fee_percentage ?? 0), false, true, false)
    const limit = [`${DEPOSIT}.transactionLimit`, format((limits as { maximum?: string })?.maximum)] as const
    const fees = Number(fee_max)
      ? t(`${DEPOSIT}.depositFeesPercentageAndMax`, { percentage, max: format(fee_max) })
      : percentage
    const details = opening('deposit', [
      [`${DEPOSIT}.depositFees`, fees],
      limit,
      ...listPeriods(DEPOSIT_LIMITS),
    ])
    return [
      [`${DEPOSIT}.fees`, percentage, details],
      [...limit, details],
      ['Funding.interac.processingTime', t('Funding.interac.processingTimeValue')],
    ]
  }
  const describeWithdrawals = (): readonly AmountInfo[] => {
    const { fee, max_amount } = (method ?? {}) as { fee?: string; max_amount?: string }
    const limit = [`${WITHDRAWAL}.transactionLimit`, format(max_amount)] as const
    const details = opening('withdrawal', [
      [`${WITHDRAWAL}.withdrawalFee`, format(fee)],
      limit,
      ...listPeriods(WITHDRAWAL_LIMITS),
    ])
    return [
      [`${WITHDRAWAL}.availableBalance`, format(formattedBalance), { loading: formattedBalance === '' }],
      [`${WITHDRAWAL}.fees`, format(fee), details],
      [...limit, details],
    ]
  }
  return {
    formattedBalance,
    infoList: method && (isDepositMethod(method) ? describeDeposits() : describeWithdrawals()),
  }
}
