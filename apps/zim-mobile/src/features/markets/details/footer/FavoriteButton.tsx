import { IconButton } from '@veltra/design/icon-button'
import { Star } from '@veltra/design/icons/Star'
import { StarFilled } from '@veltra/design/icons/StarFilled'

interface FavoriteButtonProps {
  isFavorite: boolean
  /** As screen readers call the market. */
  name: string
  onPress: () => void
}

export const FavoriteButton = ({ isFavorite, name, onPress }: FavoriteButtonProps) => (
  <IconButton
    icon={isFavorite ? StarFilled : Star}
    tone={isFavorite ? 'warning' : 'neutral'}
    emphasis="medium"
    zimHasBlurBackground
    accessibilityLabel={`${isFavorite ? 'Remove from' : 'Add to'} favorites ${name}`}
    onPress={onPress}
  />
)
