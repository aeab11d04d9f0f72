import { memo } from 'react'
import { View } from 'react-native'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { useSpacingStyle } from '@veltra/design/hooks'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { marketItemStyles as styles } from './marketItemStyles'

export const MarketItemSkeleton = memo((props: SpacingProps) => {
  const { spacingStyle } = useSpacingStyle(props)
  return (
    <View style={[styles.container, spacingStyle]}>
      <SkeletonLoader.ZimAssetPair />
      <View style={styles.body}>
        <View style={styles.label}>
          <SkeletonLoader.Text width={80} />
          <SkeletonLoader.Text type="body2" width={40} />
        </View>
        <View style={styles.price}>
          <SkeletonLoader.Text width={80} />
          <SkeletonLoader.Text type="body2" width={40} />
        </View>
      </View>
    </View>
  )
})
