import { useTranslation } from 'react-i18next'
import { IconButton } from '@veltra/design/icon-button'
import { Star } from '@veltra/design/icons/Star'
import { StarFilled } from '@veltra/design/icons/StarFilled'

interface FavoriteButtonProps {
  isFavorite: boolean
  /** As screen readers call the market. */
  name: string
  onPress: () => void
}

export const FavoriteButton = ({ isFavorite, name, onPress }: FavoriteButtonProps) => {
  const { t } = useTranslation()
  return (
    <IconButton
      icon={isFavorite ? StarFilled : Star}
      tone={isFavorite ? 'warning' : 'neutral'}
      emphasis="medium"
      zimHasBlurBackground
      accessibilityLabel={`${t(`ActionSheet.${isFavorite ? 'Remove' : 'Add'}Watchlist`)} ${name}`}
      onPress={onPress}
    />
  )
}
