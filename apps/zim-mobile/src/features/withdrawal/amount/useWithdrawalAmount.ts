import { useEffect, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { useAmountError } from '@veltra/common-components/hooks/useAmountError'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { usePollWithdrawalAddressesForAsset } from '@veltra/funding/addresses/usePollWithdrawalAddressesForAsset'
import { readDecimal, ZERO } from '@veltra/funding/methods/decimals'
import { setWithdrawalMethod } from '@veltra/funding/withdrawals/actions'
import { useGetWOMethodsForAddress } from '@veltra/funding/withdrawals/orchestration'
import {
  lastWithdrawalAddressUsedSelector,
  withdrawalAddressSelector,
  withdrawalMethodSelector,
} from '@veltra/funding/withdrawals/selectors'
import { isFiatAssetSelector } from '@veltra/market-data/assets/selectors'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useWithdrawalBounds } from '../useWithdrawalBounds'
import { useWithdrawalFigures } from '../useWithdrawalFigures'
import { useWithdrawalMethod } from '../useWithdrawalMethod'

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

/** Where the withdrawal goes: for a currency, by itself to the account of the last one. */
const useDestination = () => {
  const { assetId, addressId, address: given } = useParams<Routes.WithdrawalAmount>()
  usePollWithdrawalAddressesForAsset(assetId, true)
  const last = useParameterizedSelector(lastWithdrawalAddressUsedSelector, { assetName: assetId })
  const isFiat = useParameterizedSelector(isFiatAssetSelector, { assetName: assetId })
  const listed = useParameterizedSelector(withdrawalAddressSelector, {
    assetName: assetId,
    addressId: addressId ?? (isFiat ? last : undefined),
  })
  return { assetId, address: listed ?? (given?.id === addressId ? given : undefined) }
}

/** What the amount of a withdrawal is checked against, and what follows from it. */
export const useWithdrawalAmount = () => {
  const { assetId, address } = useDestination()
  const { navigate } = useNavigation()
  const dispatch = useDispatch()
  const [amount, setAmount] = useState('')
  const method = useWithdrawalMethod(assetId, address)
  const { getWOMethodsForAddress } = useGetWOMethodsForAddress(assetId)
  const { limit, balance, fundingDecimals, bounds, hasFailed, load } = useWithdrawalBounds(assetId, method)
  const formatter = useParameterizedSelector(AssetFormatter, {
    assetId,
    decimalPrecision: 'funding_decimals',
  })
  const settled = useSettled(amount)
  const { isFiat, figures } = useWithdrawalFigures({ assetId, amount: settled, method })

  // The panel with the payment networks, and what follows in the flow, go by the chosen one.
  const chosen = useSelector(withdrawalMethodSelector)
  useEffect(() => {
    if (method && method !== chosen) dispatch(setWithdrawalMethod(assetId, method))
  }, [dispatch, assetId, method, chosen])

  const errorText =
    useAmountError({
      assetId,
      amount,
      maxNumber: String(bounds?.maximum ?? ''),
      minNumber: String(bounds?.minimum ?? ''),
      numFormatter: formatter,
    }) ?? undefined
  const entered = readDecimal(amount) ?? ZERO
  const total = figures?.totalAmount ?? entered
  const format = (value: NumberValue | number | string) => formatter.format(String(new NumberValue(value)))
  // Rounded up, it would be more than can be sent.
  const formatMost = (value: NumberValue | number | string) =>
    format(new NumberValue(value).withDecimals(fundingDecimals, true))

  return {
    hasFailed,
    load,
    view: {
      assetId,
      address,
      isFiat,
      amount,
      setAmount,
      errorText,
      woMethods: getWOMethodsForAddress(address),
      availableBalance: balance === undefined ? undefined : formatMost(balance),
      availableToWithdraw: bounds && format(bounds.maximum),
      withdrawalLimit: limit === undefined ? undefined : formatMost(limit),
      notEnoughBalance: balance !== undefined && total.gt(balance),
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
