import { useSelector } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { FundingMethodType } from '@veltra/funding/fundingKinds'
import { FundingMode } from '@veltra/funding/fundingMode'
import { useIsInteracAvailable } from '@veltra/funding/interac/useIsInteracAvailable'
import {
  isAssetPayPalDepositSupportedSelector,
  isPlaidDepositOfferedSelector,
} from '@veltra/funding/linkedAccounts'
import { useUnavailableDepositMethods } from '@veltra/funding/unavailableDepositMethods'

const { INTERAC, MANUAL, PAYPAL, PLAID } = FundingMethodType

interface Offer {
  offered: readonly FundingMethodType[]
  /** Can't take the amount that the user has typed. */
  unavailable: readonly FundingMethodType[]
}

/** The ways in which a currency can come or go, as people choose them. */
export const useOfferedMethods = (assetId: string, type?: FundingMode): Offer => {
  const isPlaidOffered = useParameterizedSelector(isPlaidDepositOfferedSelector, { assetName: assetId })
  const isPayPalSupported = useSelector(isAssetPayPalDepositSupportedSelector)
  const { isInteracDepositsAvailable, isInteracWithdrawalsAvailable } = useIsInteracAvailable(assetId)
  const unavailable = useUnavailableDepositMethods({ assetName: assetId })

  if (type !== FundingMode.Deposit) {
    return { offered: isInteracWithdrawalsAvailable ? [INTERAC, MANUAL] : [MANUAL], unavailable: [] }
  }
  const deposits = [
    isPlaidOffered && PLAID,
    isPayPalSupported(assetId) && PAYPAL,
    isInteracDepositsAvailable && INTERAC,
    MANUAL,
  ].filter(method => !!method)
  return { offered: deposits.filter(method => !unavailable.includes(method)), unavailable }
}
