import { useSelector } from 'react-redux'
import { DepositsWithdrawalsEnabled } from '@veltra/app-shared/flags/featureSelectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

const createFundingButton = (type: 'deposit' | 'withdraw') => () => {
  const { navigate } = useNavigation()
  const isEnabled = useSelector(DepositsWithdrawalsEnabled)
  return { isEnabled, onPress: () => void (isEnabled && navigate(Routes.Funding, { type })) }
}

/** The ways into funding, wherever they are offered. */
export const useDepositButton = createFundingButton('deposit')
export const useWithdrawButton = createFundingButton('withdraw')
