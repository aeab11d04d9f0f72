import { uniq } from 'es-toolkit/array'
import { isEqual } from 'es-toolkit/predicate'
import { useSelector } from 'react-redux'
import type { DepositMethod } from '@veltra/api/operations/fundingRecords'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import type { RootState } from '@veltra/framework/state'
import { isBeyondDay, useLimitPrice } from './dayLimit'
import { decimalDepositAmountSelector } from './depositDraft'
import {
  availableDepositMethodsForAssetSelector,
  depositLimitsForAssetSelector,
  loadingDepositLimitsSelector,
  payPalDepositsEnabledSelector,
} from './deposits/selectors'
import { FundingMethodType } from './fundingKinds'
import { isPlaidAvailableInUserCountrySelector } from './linkedAccounts'
import { payPalDepositAddressSelector, payPalLimitsSelector } from './payPal/selectors'
import { plaidEUDepositAddressSelector } from './plaidEU/selectors'
import { plaidLimitsSelector, plaidUSDepositAddressSelector } from './plaidUS/selectors'
import { getDynamicDepositLimit } from './remainingLimits'

const INTERAC_ID = '23'
const PLAID_ID = '30'

/** The most that can be deposited from the linked account now; it may be negative. */
export const payPalLimitSelector = (state: RootState) => {
  const { max_per_deposit, rolling } = payPalLimitsSelector(state)?.deposit_limit ?? {}
  return getDynamicDepositLimit({
    maxPerDeposit: max_per_deposit,
    rollingMax: rolling?.max,
    rollingUsed: rolling?.used,
  })
}

/** The same for banks in the USA. */
export const plaidLimitSelector = (state: RootState) => {
  const { maxPerDeposit, rolling } = plaidLimitsSelector(state)?.depositLimits ?? {}
  return getDynamicDepositLimit({ maxPerDeposit, rollingMax: rolling?.max, rollingUsed: rolling?.used })
}

interface Deposited {
  assetName: string
  /** Of one unit of the asset, in what its limits are counted in; null while it isn't known. */
  price: number | null
}

/** The kinds of method that can't take the amount which the user has typed. */
export const unavailableDepositMethodsSelector = (
  state: RootState,
  { assetName, price }: Deposited,
): readonly FundingMethodType[] => {
  const limits = depositLimitsForAssetSelector(state, { assetName })
  const amount = Number(decimalDepositAmountSelector(state))
  if (loadingDepositLimitsSelector(state, { assetName }) || !limits?.limit?.daily || Number.isNaN(amount)) {
    return EMPTY_ARRAY
  }
  const hasPlaid = isPlaidAvailableInUserCountrySelector(state)
  const { PAYPAL, INTERAC, PLAID, MANUAL } = FundingMethodType

  const findClosed = ({ id, name, limits: ofMethod }: DepositMethod): readonly FundingMethodType[] => {
    const isPayPal = payPalDepositsEnabledSelector(state) && name.toLowerCase().includes('paypal')
    const isBeyond = isBeyondDay(limits, amount, price)
    if (isPayPal) return isBeyond || (payPalLimitSelector(state) ?? 0) < amount ? [PAYPAL] : []
    if (id === INTERAC_ID) return isBeyond || Number(ofMethod?.maximum) < amount ? [INTERAC] : []
    if (id === PLAID_ID && hasPlaid && (plaidLimitSelector(state) ?? Infinity) < amount) return [PLAID]
    if (!isBeyond) return []
    return hasPlaid ? [PLAID, MANUAL] : [MANUAL]
  }

  const ofServices = [
    payPalDepositAddressSelector,
    plaidUSDepositAddressSelector,
    plaidEUDepositAddressSelector,
  ]
  return uniq(
    [
      ...availableDepositMethodsForAssetSelector(state, { assetName }),
      // They may hold the method of another currency.
      ...ofServices.flatMap(select => select(state) ?? []).filter(({ asset }) => asset === assetName),
    ].flatMap(findClosed),
  )
}

/** The kinds of method that can't take the amount which the user has typed for the currency. */
export const useUnavailableDepositMethods = ({ assetName }: { assetName: string }) => {
  const price = useLimitPrice(assetName)
  return useSelector(
    (state: RootState) => unavailableDepositMethodsSelector(state, { assetName, price }),
    isEqual,
  )
}
