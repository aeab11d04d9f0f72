import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { ApiErrorCode } from '@veltra/api/errorCodes'
import { useFullBrightnessOnFocus } from '@veltra/common-components/hooks/useFullBrightnessOnFocus'
import { Foundation } from '@veltra/design/Foundation'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { FundingNavBar } from '@veltra/funding/components/FundingNavBar'
import { FundingNavBarVariant } from '@veltra/funding/components/fundingTitles'
import { FundingMode } from '@veltra/funding/fundingMode'
import { FundingFlowKey } from '@veltra/funding/methods/kinds'
import type { FundingSDKMethod } from '@veltra/funding/methods/types'
import { useFundingNetworkStatus } from '@veltra/funding/networkStatus/useFundingNetworkStatus'
import type { FundingSDKAddress } from '@veltra/funding/sdk/stores'
import { AddressBody } from './AddressBody'
import { AddressFooter } from './AddressFooter'
import { CreationFailed, CreationRuns } from './CreationState'
import { NetworkStatus } from './NetworkStatus'

export interface CryptoAddressViewProps {
  /** The exchange code. */
  assetId: string
  selectedAddress?: FundingSDKAddress
  selectedMethod?: FundingSDKMethod
  /** There is no address to show yet: it is being made, or a second factor has to be given first. */
  requiresAddressGeneration?: boolean
  showTfaText?: boolean
  isGenerating?: boolean
  error?: ApiErrorCode
  goToFundingTfa?: () => void
  onRetry?: () => void
  cancelAddressGeneration?: () => void
  hasMultipleNetworks?: boolean
  hasMultipleMethods?: boolean
  onDepositNetworkPress?: () => void
  onDepositMethodPress?: () => void
  onClose: () => void
  onShareAddressPress: (address: FundingSDKAddress) => void
  onTransactionHistoryPress: () => void
  screenFullBrightnessDisabled?: boolean
  /** Stands below the code: the address, or what an invoice asks for. */
  AddressBlockContent?: ReactNode
  /** Stands beside the buttons that copy. */
  DropdownButton?: ReactNode
}

/** Where a coin is to be sent: as a code, as a text, and in other apps. */
export const CryptoAddressView = (props: CryptoAddressViewProps) => {
  const { assetId, selectedMethod, selectedAddress, error } = props
  const { requiresAddressGeneration = false, showTfaText = false, isGenerating = false } = props
  useFullBrightnessOnFocus(props.screenFullBrightnessDisabled)
  const isLightning = selectedMethod?.flowKey === FundingFlowKey.BitcoinLightningDeposit
  const networkStatus = (
    <NetworkStatus
      assetId={assetId}
      status={useFundingNetworkStatus({
        assetId: getCommonAssetName(assetId),
        selectedMethod,
        isOnlyNetwork: props.hasMultipleNetworks === false,
      })}
    />
  )

  const renderBody = () => {
    if (requiresAddressGeneration) return <CreationRuns isWaitingForTfa={showTfaText} />
    if (error) return <CreationFailed error={error} isLightning={isLightning} />
    return <AddressBody {...props} isLightning={isLightning} networkStatus={networkStatus} />
  }
  return (
    <Screen
      scrollable
      header={
        <FundingNavBar
          variant={FundingNavBarVariant.CryptoAddress}
          mode={FundingMode.Deposit}
          asset={assetId}
          network={selectedMethod?.crypto?.networkName}
          headerRight={isGenerating ? <></> : undefined}
          onClose={props.onClose}
        />
      }
      footer={
        <AddressFooter
          {...props}
          address={selectedAddress?.address && !isGenerating ? selectedAddress : undefined}
          isWaitingForTfa={requiresAddressGeneration && showTfaText}
          networkStatus={networkStatus}
        />
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.content}>
        <Layout grow justify={requiresAddressGeneration || error ? 'center' : undefined} gap={6}>
          {renderBody()}
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({ content: { flexGrow: 1, padding: Foundation.spacing[5] } })
