import { Text } from '@veltra/design/text'
import { useShareDepositAddress } from '@veltra/funding/addresses/useShareDepositAddress'
import { getDisplayAddress } from '@veltra/funding/details/displayNames'
import { FundingContextType } from '@veltra/funding/fundingKinds'
import { FundingMode } from '@veltra/funding/fundingMode'
import type { FundingSDKMethod } from '@veltra/funding/methods/types'
import { useCryptoAssetHasMultipleNetworksAndMethods } from '@veltra/funding/sdk/methodQueries'
import { useFundingSDKMethods } from '@veltra/funding/sdk/useFundingSDKStore'
import { useSDKMethodOfScreen } from '@veltra/funding/sdk/useSDKMethodOfScreen'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { CryptoAddressView } from './CryptoAddressView'
import {
  DepositAddressDropdownButton,
  DepositAddressDropdownButtonMenuOption as Option,
} from './DepositAddressDropdownButton'
import { useAddressCreation } from './useAddressCreation'
import { useLeaveDeposit } from './useLeaveDeposit'

interface AddressOfMethodProps {
  assetId: string
  method?: FundingSDKMethod
}

const AddressOfMethod = ({ assetId, method }: AddressOfMethodProps) => {
  const { navigate } = useNavigation()
  const { addresses, generate, view } = useAddressCreation(assetId, method)
  const { selectedAddress } = view
  const address = selectedAddress?.address ?? ''
  const share = useShareDepositAddress(assetId)
  const { hasManyNetworks } = useCryptoAssetHasMultipleNetworksAndMethods({
    asset: assetId,
    mode: FundingMode.Deposit,
  })
  const network = method?.crypto?.networkName
  const methodsOfNetwork = useFundingSDKMethods()?.filter(({ crypto }) => crypto?.networkName === network)

  const showAddress = () =>
    navigate(Routes.CryptoDepositFullAddressPanel, {
      assetId,
      address,
      context: FundingContextType.DEPOSIT_CRYPTO,
    })
  const actions: Record<Option, () => void> = {
    [Option.Generate]: generate,
    [Option.View]: showAddress,
    [Option.ViewAddresses]: () => navigate(Routes.CryptoDepositViewAddressesPanel, { assetId }),
    [Option.ShareCode]: () => share(selectedAddress),
  }
  return (
    <CryptoAddressView
      {...view}
      {...useLeaveDeposit(assetId)}
      assetId={assetId}
      hasMultipleNetworks={hasManyNetworks}
      hasMultipleMethods={methodsOfNetwork && methodsOfNetwork.length > 1}
      onDepositNetworkPress={() => navigate(Routes.CryptoDepositAddressPanel, { assetId, mode: 'network' })}
      onDepositMethodPress={() => navigate(Routes.CryptoDepositAddressPanel, { assetId, mode: 'method' })}
      onShareAddressPress={share}
      AddressBlockContent={
        <Text
          type="heading5"
          textAlign="center"
          numberOfLines={1}
          ellipsizeMode="middle"
          accessibilityRole="button"
          aria-level={undefined}
          onPress={showAddress}
        >
          {getDisplayAddress(address)}
        </Text>
      }
      DropdownButton={
        <DepositAddressDropdownButton
          addressesCount={addresses?.length ?? 0}
          canGenerateDepositAddress={
            method?.flowSpecificInfo?.StandardCryptoDeposit?.canGenerateNewAddress === true
          }
          onSelect={option => actions[option]()}
        />
      }
    />
  )
}

/** Where a coin is to be sent over the chosen network. What is under way for one method is never shown for another. */
export const CryptoAddress = () => {
  const { assetId } = useParams<Routes.CryptoAddress>()
  const method = useSDKMethodOfScreen({ assetId, mode: FundingMode.Deposit })
  return <AddressOfMethod key={method?.name} assetId={assetId} method={method} />
}
