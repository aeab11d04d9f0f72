import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { MarketItem } from '@veltra/common-components/market-rows/MarketItem'
import { useLiveRow } from '@veltra/common-components/market-rows/useLiveRow'
import { IconButton } from '@veltra/design/icon-button'
import { Star } from '@veltra/design/icons/Star'
import { StarFilled } from '@veltra/design/icons/StarFilled'
import { spacing } from '@veltra/design/tokens/metrics'
import { Touchable } from '@veltra/design/touchable'
import { tickersService } from '@veltra/market-data/tickers/service'
import type { Ticker } from '@veltra/market-data/tickers/Ticker'

interface BaseSearchListItemProps {
  base: string
  quote: string
  /** The symbol of a future. */
  instrument?: string
  marketDescription?: string
  leverage?: number | null
  isFavorite: boolean
  toggleFavorites: () => void
  /** Gets the latest prices, if there are any. */
  handlePress: (ticker?: Ticker) => void
}

/** A market that was found, with its live figures and a star. */
export const BaseSearchListItem = memo(
  ({ isFavorite, toggleFavorites, handlePress, ...item }: BaseSearchListItemProps) => {
    const { t } = useTranslation()
    const { base, quote, instrument } = item
    useLiveRow(item, instrument ? 'USD' : quote)
    const label = instrument ?? `${getCommonAssetName(base)} ${getCommonAssetName(quote)}`
    return (
      <View style={styles.row}>
        <Touchable
          accessible
          accessibilityRole="button"
          accessibilityLabel={`Market Search Result ${label}`}
          activeOpacity={0.6}
          style={styles.market}
          onPress={() => handlePress(tickersService.getTicker(base, quote, instrument))}
        >
          <MarketItem {...item} period="24h" />
        </Touchable>
        <IconButton
          icon={isFavorite ? StarFilled : Star}
          tone={isFavorite ? 'warning' : 'neutral'}
          size="sm"
          emphasis="none"
          accessibilityLabel={`${t(`ActionSheet.${isFavorite ? 'Remove' : 'Add'}Watchlist`)} ${label}`}
          onPress={toggleFavorites}
        />
      </View>
    )
  },
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: spacing[4] },
  market: { flex: 1, padding: spacing[4] },
})
