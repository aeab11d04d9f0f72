import { useTranslation } from 'react-i18next'
import { SearchPlus } from '@veltra/design/icons/SearchPlus'
import { Share } from '@veltra/design/icons/Share'
import { useShareDepositAddress } from '@veltra/funding/addresses/useShareDepositAddress'
import { FundingContextType } from '@veltra/funding/fundingKinds'
import { FundingMode } from '@veltra/funding/fundingMode'
import { useSDKMethodOfScreen } from '@veltra/funding/sdk/useSDKMethodOfScreen'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { CryptoAddressView } from '../address/CryptoAddressView'
import { MoreOptionsButton } from '../address/MoreOptionsButton'
import { useLeaveDeposit } from '../address/useLeaveDeposit'
import { InvoiceAmount } from './InvoiceAmount'

const assetId = 'XBT'

const BitcoinLightningRequestDropdownButtonMenuOption = { View: 'View', ShareCode: 'Share' } as const
type Option =
  (typeof BitcoinLightningRequestDropdownButtonMenuOption)[keyof typeof BitcoinLightningRequestDropdownButtonMenuOption]

const BitcoinLightningRequestDropdownButton = ({ onSelect }: { onSelect: (option: Option) => void }) => {
  const { t } = useTranslation()
  const { View, ShareCode } = BitcoinLightningRequestDropdownButtonMenuOption
  return (
    <MoreOptionsButton
      items={[
        { id: View, label: t('Funding.viewFullLightningInvoice'), icon: SearchPlus },
        { id: ShareCode, label: t('Funding.shareLightningInvoice'), icon: Share },
      ]}
      onSelect={onSelect}
    />
  )
}

/** The invoice that somebody has to pay, with what it asks for. */
export const BitcoinLightningRequest = () => {
  const { amount, invoice } = useParams<Routes.BitcoinLightningRequest>()
  const { navigate } = useNavigation()
  const share = useShareDepositAddress(assetId)
  const actions: Record<Option, () => void> = {
    View: () =>
      navigate(Routes.CryptoDepositFullAddressPanel, {
        assetId,
        address: invoice,
        context: FundingContextType.DEPOSIT_BTC_LIGHTNING,
      }),
    Share: () => share({ address: invoice }),
  }
  return (
    <CryptoAddressView
      {...useLeaveDeposit(assetId)}
      assetId={assetId}
      selectedMethod={useSDKMethodOfScreen({ assetId, mode: FundingMode.Deposit })}
      selectedAddress={{ address: invoice }}
      onShareAddressPress={share}
      AddressBlockContent={<InvoiceAmount amount={amount} />}
      DropdownButton={<BitcoinLightningRequestDropdownButton onSelect={option => actions[option]()} />}
    />
  )
}
