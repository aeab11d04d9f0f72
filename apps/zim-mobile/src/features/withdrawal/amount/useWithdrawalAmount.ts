import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { useAmountError } from '@veltra/common-components/hooks/useAmountError'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { readDecimal, ZERO } from '@veltra/funding/methods/decimals'
import { useGetWOMethodsForAddress } from '@veltra/funding/withdrawals/orchestration'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useWithdrawalHindrance } from '@veltra/portfolio/balances/useWithdrawalHindrance'
import { useWithdrawalBounds } from '../useWithdrawalBounds'
import { useWithdrawalFigures } from '../useWithdrawalFigures'
import { useWithdrawalMethod } from '../useWithdrawalMethod'
import { useDestination } from './useDestination'

/** Nobody is asked for the fee of every digit. */
const TYPING_PAUSE = 300

const useSettled = (text: string) => {
  const [settled, setSettled] = useState(text)
  useEffect(() => {
    const timer = setTimeout(setSettled, TYPING_PAUSE, text)
    return () => clearTimeout(timer)
  }, [text])
  return settled
}

/** What the amount of a withdrawal is checked against, and what follows from it. */
export const useWithdrawalAmount = () => {
  const { t } = useTranslation()
  const { assetId, address, isGone } = useDestination()
  const { navigate } = useNavigation()
  const [amount, setAmount] = useState('')
  const method = useWithdrawalMethod(assetId, address)
  const { getWOMethodsForAddress } = useGetWOMethodsForAddress(assetId)
  const { limit, balance, fundingDecimals, bounds, isNotPossible, hasFailed, load } = useWithdrawalBounds(
    assetId,
    method,
  )
  const { error: hindrance, hint } = useWithdrawalHindrance(assetId, bounds?.needed)
  const formatter = useParameterizedSelector(AssetFormatter, {
    assetId,
    decimalPrecision: 'funding_decimals',
  })
  const settled = useSettled(amount)
  const { isFiat, figures, isLoading } = useWithdrawalFigures({ assetId, amount: settled, method, bounds })

  const amountError = useAmountError({
    assetId,
    amount,
    // Of a currency the most is known before the account is chosen.
    maxNumber: String(bounds?.maximum ?? (isFiat ? limit : undefined) ?? ''),
    minNumber: String(bounds?.minimum ?? ''),
    numFormatter: formatter,
  })
  const entered = readDecimal(amount) ?? ZERO
  const total = figures?.totalAmount ?? entered
  const format = (value: NumberValue | number | string) => formatter.format(String(new NumberValue(value)))
  // Rounded up, it would be more than can be sent.
  const formatMost = (value: NumberValue | number | string) =>
    format(new NumberValue(value).withDecimals(fundingDecimals, true))
  const notPossible =
    address && isNotPossible ? t('Funding.withdrawNotPossibleThere', { name: address.id }) : undefined
  // Where no amount is right, it helps nobody to hear what is wrong with the one they have typed.
  const errorText = notPossible ?? hindrance ?? amountError ?? undefined

  return {
    hasFailed,
    load,
    hint,
    view: {
      assetId,
      address,
      isAddressGone: isGone,
      method,
      isFiat,
      amount,
      setAmount,
      errorText,
      woMethods: getWOMethodsForAddress(address),
      availableBalance: balance === undefined ? undefined : formatMost(balance),
      availableToWithdraw: bounds && format(bounds.maximum),
      withdrawalLimit: limit === undefined ? undefined : formatMost(limit),
      notEnoughBalance: balance !== undefined && total.gt(balance),
      isFeeLoading: isLoading,
      fee: figures && `${format(figures.feeAmount)} ${getCommonAssetName(assetId)}`,
      onMaxPress: bounds && (() => setAmount(String(bounds.maximum))),
      reviewButtonDisabled:
        !address ||
        address.needs_verification === true ||
        !bounds ||
        errorText !== undefined ||
        !entered.gt(0),
      onReviewPress: () => {
        if (address) {
          navigate(Routes.WithdrawalConfirmation, { assetId, amount: String(entered), address })
        }
      },
      onSelectAddressPress: () =>
        navigate(Routes.WithdrawalAddressPanel, { assetId, fromAddressId: address?.id }),
    },
  }
}
