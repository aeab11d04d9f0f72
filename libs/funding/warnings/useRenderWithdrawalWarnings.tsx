import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { Text } from '@veltra/design/text'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { FundingMode } from '../fundingMode'
import { NetworkWarning } from '../methods/kinds'
import { useFundingSDKMethodConfig } from '../sdk/flags'
import { getMethodFromAddress } from '../withdrawals/orchestration'
import { withdrawalMethodsSelector } from '../withdrawals/selectors'

/** Gives what draws the warnings about the network of a withdrawal address. */
export const useRenderWithdrawalWarnings = (address?: WithdrawalAddress) => {
  const { t } = useTranslation()
  const asset = address?.asset ?? ''
  const methods = useParameterizedSelector(withdrawalMethodsSelector, { assetName: asset })
  const method = address && getMethodFromAddress(address, methods)
  const choice = { mode: FundingMode.Withdraw, asset, method: method?.name ?? '' }
  const [first, second] = useFundingSDKMethodConfig(choice).warnings ?? []

  return () => {
    const network = method?.withdrawal_network_info?.network
    if (!network) return null
    const texts = [
      second === NetworkWarning.WITHDRAW_WARNING_NETWORK_IS_ETH_ON_POLYGON &&
        t('Funding.withdrawWarnings.networkPolygonWeth'),
      first === NetworkWarning.WITHDRAW_MAIN_WARNING &&
        t('Funding.withdrawWarnings.descriptionNetwork', { asset: getCommonAssetName(asset), network }),
    ]
    return texts
      .filter(text => text !== false)
      .map(text => (
        <Text key={text} type="caption1" textAlign="center">
          {text}
        </Text>
      ))
  }
}
