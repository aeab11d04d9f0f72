import { useEffect, useState } from 'react'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useAmountError } from '@veltra/common-components/hooks/useAmountError'
import type { AmountInfo } from '@veltra/common-components/input-amount/AmountInfoRow'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { decimalDepositAmountSelector } from '@veltra/funding/depositDraft'
import { plaidLimitSelector } from '@veltra/funding/unavailableDepositMethods'
import { useDayLimitError } from '@veltra/funding/useDayLimitError'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'

const LEAST = '1'

/** The amount as it is typed, and what the user has to know of it. */
export const useDepositAmount = (assetId: string) => {
  const [amount, setAmount] = useState(useSelector(decimalDepositAmountSelector))
  const left = useSelector(plaidLimitSelector)
  // A limit that was lowered may have been exceeded before.
  const limit = left && Math.max(0, left)
  const name = getCommonAssetName(assetId)
  const numFormatter = useParameterizedSelector(AssetFormatter, {
    assetId,
    decimalPrecision: 'funding_decimals',
  })

  const ofDay = useDayLimitError(assetId, amount)
  const ofMethod = useAmountError({
    assetId,
    amount,
    minNumber: LEAST,
    maxNumber: String(limit ?? ''),
    numFormatter,
  })
  const error = ofMethod ?? ofDay
  useEffect(() => {
    if (error) trackEvent('Plaid: Input amount error', { error, assetId })
  }, [error, assetId])

  const infoList: readonly AmountInfo[] = [
    ['Funding.plaid.depositAmount.fees', `${numFormatter.format(0)} ${assetId}`],
    ['Funding.plaid.depositAmount.depositLimit', limit ? `${numFormatter.format(limit)} ${name}` : ''],
  ]
  return { amount, setAmount, error, infoList }
}
