import type { FundingSDKListItem } from '../methods/types'
import { ItemCard } from './ItemCard'

interface MethodCardButtonProps {
  method: FundingSDKListItem
  onPress: (method: FundingSDKListItem) => void
}

/** A method on a network that has several. */
export const MethodCardButton = ({ method, onPress }: MethodCardButtonProps) => (
  <ItemCard item={method} onPress={onPress} />
)
