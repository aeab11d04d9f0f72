import { useSelector } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { isFiatAssetSelector } from '@veltra/market-data/assets/selectors'
import { isLightningOfferedSelector } from '../blacklists'
import { depositMethodsLoadedForAssetSelector } from '../deposits/selectors'
import { FundingMode } from '../fundingMode'
import { useIsInteracAvailable } from '../interac/useIsInteracAvailable'
import { isAssetPayPalDepositSupportedSelector, isPlaidDepositOfferedSelector } from '../linkedAccounts'
import { assetHasMultipleNetworksForFunding } from '../networks'
import { getInitialFundingRouteName } from './getInitialFundingRouteName'
import { showQULTransitionWarning, useQulTransitionDate } from './qulTransition'
import { useShowTfaWarning } from './useShowTfaWarning'

const useIsDirectDepositAvailable = (assetName: string, isInteracAvailable = false) => {
  const isPlaidOffered = useParameterizedSelector(isPlaidDepositOfferedSelector, { assetName })
  return useSelector(isAssetPayPalDepositSupportedSelector)(assetName) || isPlaidOffered || isInteracAvailable
}

interface FundingToStart {
  /** The exchange code; absent while the user has yet to choose. */
  assetId?: string
  type?: FundingMode
  /** What the user has of the asset on the spot market. */
  balance?: number
}

/** The screen with which this deposit or withdrawal begins, by what is known of its methods now. */
export const useGetInitialFundingRouteName = ({ assetId = '', type, balance = 0 }: FundingToStart) => {
  const isFiat = useParameterizedSelector(isFiatAssetSelector, { assetName: assetId })
  const interac = useIsInteracAvailable(assetId)
  const transitionDate = useQulTransitionDate()
  const areMethodsKnown = useParameterizedSelector(depositMethodsLoadedForAssetSelector, {
    assetName: assetId,
  })
  const hasManyNetworks = useParameterizedSelector(assetHasMultipleNetworksForFunding, {
    assetName: assetId,
    fundingMode: type ?? FundingMode.Deposit,
  })
  return getInitialFundingRouteName({
    assetId,
    type,
    isFiat,
    balance,
    isDirectDepositAvailable: useIsDirectDepositAvailable(assetId, interac.isInteracDepositsAvailable),
    isInteracWithdrawalsAvailable: interac.isInteracWithdrawalsAvailable ?? false,
    isTransitionNoticeDue: isFiat && type !== undefined && showQULTransitionWarning(type, transitionDate),
    isLightningOffered: useParameterizedSelector(isLightningOfferedSelector, {
      mode: type ?? FundingMode.Deposit,
    }),
    // The list of networks loads what is missing, and nobody gets instructions for a network that isn't chosen.
    hasManyNetworks: hasManyNetworks || !areMethodsKnown,
    isTfaWarningDue: useShowTfaWarning(),
  })
}
