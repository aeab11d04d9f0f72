import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { SelectCryptoFundingNetworkView } from '@veltra/funding/components/SelectCryptoFundingNetworkView'
import { FundingMode } from '@veltra/funding/fundingMode'
import { FundingFlowKey } from '@veltra/funding/methods/kinds'
import { fundingSDKListItemHelpers } from '@veltra/funding/methods/listItemHelpers'
import { METHOD_NAMES } from '@veltra/funding/methods/names'
import type { FundingSDKListItem } from '@veltra/funding/methods/types'
import { useSDKMethodOfScreen } from '@veltra/funding/sdk/useSDKMethodOfScreen'
import { loadAllWithdrawalMethods } from '@veltra/funding/withdrawals/actions'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { hasSettingsLockSelector } from '@veltra/user-account/selectors'

const assetId = 'XBT'

/** A network that has several is taken with the one of the chain itself. */
const findMethod = (item: FundingSDKListItem) => {
  const methods = fundingSDKListItemHelpers.getSDKMethods(item)
  return methods.length > 1 ? methods.find(({ name }) => name === METHOD_NAMES.BITCOIN) : methods[0]
}

/** Asks whether bitcoins go over their own chain or over Lightning. */
export const SelectWithdrawalBitcoinProtocol = () => {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const isLocked = useSelector(hasSettingsLockSelector)
  useSDKMethodOfScreen({ assetId, mode: FundingMode.Withdraw })
  useEffectOnce(() => void dispatch(loadAllWithdrawalMethods()))

  const choose = (item: FundingSDKListItem) => {
    const method = findMethod(item)
    if (!method) return
    const isLightning = method.flowKey === FundingFlowKey.BitcoinLightningWithdrawal
    if (isLightning && isLocked) {
      trackEvent('Lightning Network Pressed And Blocked By GLS')
      return navigate(Routes.GlsBlockInfoPanel)
    }
    trackEvent('Withdrawal Method: Selected', { assetId, method: method.name })
    if (isLightning) navigate(Routes.NewBitcoinLightningRequest, {})
    else navigate(Routes.WithdrawalAddressSelect, { assetId })
  }
  return <SelectCryptoFundingNetworkView assetId={assetId} mode={FundingMode.Withdraw} onPress={choose} />
}
