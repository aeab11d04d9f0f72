/*
 * Draws the placeholder of a market row with the container, label and price styles of MarketItem,
 * so that the row keeps its shape when the figures arrive. The boxes at the price are as wide as
 * the placeholders of the live cells, 80 and 40.
 */
import { memo } from 'react'
import { View } from 'react-native'
import { useSpacingStyle } from '@veltra/design/hooks'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { TextBox, ZimAssetPair } from '../skeleton/shapes'
import { marketItemStyles as styles } from './marketItemStyles'

export const MarketItemSkeleton = memo((props: SpacingProps) => {
  const { spacingStyle } = useSpacingStyle(props)
  return (
    <View style={[styles.container, spacingStyle]}>
      <ZimAssetPair />
      <View style={[styles.body, styles.besideIcon]}>
        <View style={styles.label}>
          <TextBox width={80} />
          <TextBox type="body2" width={40} />
        </View>
        <View style={styles.price}>
          <TextBox width={80} />
          <TextBox type="body2" width={40} />
        </View>
      </View>
    </View>
  )
})
