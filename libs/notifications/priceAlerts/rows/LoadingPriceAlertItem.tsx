/*
 * Draws the placeholder of an alert row from skeleton shapes, with the row and details styles of
 * PriceAlertItem, so that a change to those moves both layouts together.
 */
import { memo } from 'react'
import { View } from 'react-native'
import { TextBox, ZimAssetPair } from '@veltra/common-components/skeleton/shapes'
import { useSpacingStyle } from '@veltra/design/hooks'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { priceAlertItemStyles as styles } from './PriceAlertItem'

export const LoadingPriceAlertItem = memo((props: SpacingProps) => {
  const { spacingStyle } = useSpacingStyle(props)
  return (
    <View style={[styles.row, spacingStyle]}>
      <ZimAssetPair size="lg" />
      <View style={styles.details}>
        <TextBox width={60} />
        <TextBox type="body2" width={120} />
      </View>
    </View>
  )
})
