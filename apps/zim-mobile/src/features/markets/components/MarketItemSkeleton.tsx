import { memo } from 'react'
import { View } from 'react-native'
import { TextBox, ZimAssetPair } from '@veltra/common-components/skeleton/shapes'
import { useSpacingStyle } from '@veltra/design/hooks'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { marketItemStyles as styles } from './marketItemStyles'

export const MarketItemSkeleton = memo((props: SpacingProps) => {
  const { spacingStyle } = useSpacingStyle(props)
  return (
    <View style={[styles.container, spacingStyle]}>
      <ZimAssetPair />
      <View style={styles.body}>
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
