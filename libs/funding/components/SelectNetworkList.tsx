import { Layout } from '@veltra/design/layout'
import type { FundingSDKListItem } from '../methods/types'
import { NetworkCard } from './NetworkCard'

export interface SelectNetworkListProps {
  networks?: readonly FundingSDKListItem[]
  onSelect: (network: FundingSDKListItem) => void
  /** The list is the screen, and a choice leads on from it. */
  isFullPage?: boolean
}

export const SelectNetworkList = ({
  networks = [],
  onSelect,
  isFullPage = false,
}: SelectNetworkListProps) => (
  <Layout gap={4}>
    {networks.map(network => (
      <NetworkCard
        key={network.itemTitle}
        network={network}
        onPress={onSelect}
        showNavigationHint={isFullPage}
      />
    ))}
  </Layout>
)
