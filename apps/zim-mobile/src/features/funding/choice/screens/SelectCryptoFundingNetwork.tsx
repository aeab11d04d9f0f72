import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { SelectCryptoFundingNetworkView } from '@veltra/funding/components/SelectCryptoFundingNetworkView'
import { FundingMode } from '@veltra/funding/fundingMode'
import { loadAllWithdrawalMethods } from '@veltra/funding/withdrawals/actions'
import { useMethodChoice } from '../hooks/useMethodChoice'

/** Asks over which network a coin comes or goes. */
export const SelectCryptoFundingNetwork = () => {
  const dispatch = useDispatch()
  const { assetId, type = FundingMode.Deposit, choose } = useMethodChoice()
  useEffect(() => {
    if (type === FundingMode.Withdraw) dispatch(loadAllWithdrawalMethods())
  }, [dispatch, type])
  return <SelectCryptoFundingNetworkView assetId={assetId} mode={type} onPress={choose} />
}
