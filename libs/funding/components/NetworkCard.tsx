import { AssetIcon } from '@veltra/design/asset-icon'
import { ChevronRightSmall } from '@veltra/design/icons/ChevronRightSmall'
import { Layout } from '@veltra/design/layout'
import type { FundingSDKListItem } from '../methods/types'
import { ItemCard } from './ItemCard'

export interface NetworkCardProps {
  network: FundingSDKListItem
  onPress: (network: FundingSDKListItem) => void
  /** Tells that the choice leads on. */
  showNavigationHint?: boolean
  selected?: boolean
}

/** A network of an asset. */
export const NetworkCard = ({ network, showNavigationHint = false, ...props }: NetworkCardProps) => (
  <ItemCard
    item={network}
    icon={<AssetIcon isNetwork asset={network.itemTitle ?? ''} size="lg" />}
    hint={
      showNavigationHint && (
        <Layout spacingStart={3}>
          <ChevronRightSmall tone="dimmed" />
        </Layout>
      )
    }
    {...props}
  />
)

/** The same, for a single choice. */
export const NetworkCardButton = ({ network, onPress }: Pick<NetworkCardProps, 'network' | 'onPress'>) => (
  <NetworkCard network={network} onPress={onPress} />
)
