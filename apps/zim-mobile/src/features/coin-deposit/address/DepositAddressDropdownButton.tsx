import { useTranslation } from 'react-i18next'
import { Deposit } from '@veltra/design/icons/Deposit'
import { QrCode } from '@veltra/design/icons/QrCode'
import { SearchPlus } from '@veltra/design/icons/SearchPlus'
import { Share } from '@veltra/design/icons/Share'
import { MoreOptionsButton } from './MoreOptionsButton'

export const DepositAddressDropdownButtonMenuOption = {
  Generate: 'Generate',
  View: 'View',
  ViewAddresses: 'ViewAddresses',
  ShareCode: 'Share',
} as const
export type DepositAddressDropdownButtonMenuOption =
  (typeof DepositAddressDropdownButtonMenuOption)[keyof typeof DepositAddressDropdownButtonMenuOption]

const { Generate, ViewAddresses, View, ShareCode } = DepositAddressDropdownButtonMenuOption

interface DepositAddressDropdownButtonProps {
  addressesCount: number
  canGenerateDepositAddress: boolean
  onSelect: (option: DepositAddressDropdownButtonMenuOption) => void
}

export const DepositAddressDropdownButton = ({
  addressesCount,
  canGenerateDepositAddress,
  onSelect,
}: DepositAddressDropdownButtonProps) => {
  const { t } = useTranslation()
  const items = [
    {
      id: Generate,
      label: t('Funding.generateNewAddress'),
      icon: QrCode,
      isOffered: canGenerateDepositAddress,
    },
    { id: ViewAddresses, label: t('Funding.viewAddresses'), icon: Deposit, isOffered: addressesCount > 1 },
    { id: View, label: t('Funding.viewFullAddress'), icon: SearchPlus, isOffered: true },
    { id: ShareCode, label: t('Funding.shareAddress'), icon: Share, isOffered: true },
  ]
  return <MoreOptionsButton items={items.filter(({ isOffered }) => isOffered)} onSelect={onSelect} />
}
