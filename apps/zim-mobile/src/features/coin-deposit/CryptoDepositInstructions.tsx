import { BaseDepositInstructionsView } from '@veltra/funding/components/DepositInstructions'
import { FundingContextType } from '@veltra/funding/fundingKinds'
import { FundingMode } from '@veltra/funding/fundingMode'
import { FundingFlowKey } from '@veltra/funding/methods/kinds'
import { useSDKMethodOfScreen } from '@veltra/funding/sdk/useSDKMethodOfScreen'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { dismissKeyboard } from '@veltra/platform/keyboard'

/** What to mind on the chosen network, before anybody sees where to send the coin. */
export const CryptoDepositInstructions = () => {
  const { assetId } = useParams<Routes.CryptoDepositInstructions>()
  const { navigate } = useNavigation()
  const method = useSDKMethodOfScreen({ assetId, mode: FundingMode.Deposit })
  const { getFormattedValueAndCommonName } = useGetFormattedValueAndCommonName({
    assetId,
    decimalPrecision: 'funding_decimals',
  })
  return (
    <BaseDepositInstructionsView
      asset={assetId}
      method={method?.models.method}
      formatAsset={getFormattedValueAndCommonName}
      onClose={() => navigate(Routes.Root)}
      onSupport={() => {
        dismissKeyboard()
        navigate(Routes.FundingSupportPanel, { context: FundingContextType.DEPOSIT_CRYPTO })
      }}
      onConfirm={() => {
        if (method?.flowKey === FundingFlowKey.BitcoinLightningDeposit) {
          navigate(Routes.BitcoinLightningInputAmount)
        } else {
          navigate(Routes.CryptoAddress, { assetId, shouldGoBack: true })
        }
      }}
    />
  )
}
