import { memo } from 'react'
import { View } from 'react-native'
import { getCommonAssetName } from '@veltra/app-shared/assetNames'
import { ZimAssetPairIcon } from '@veltra/design/asset-icon'
import { AssetPairLabel } from './AssetPairLabel'
import { AssetPairPrice } from './cells/AssetPairPrice'
import { PercentChange } from './cells/PercentChange'
import { Volume24Hours } from './cells/Volume24Hours'
import type { Market } from './Market'
import { marketItemStyles as styles } from './marketItemStyles'

/** The content of a row. Its prices move by themselves while the market's ticker is subscribed. */
export const MarketItem = memo(({ base, quote, leverage }: Market & { leverage: number | null }) => (
  <View style={styles.container}>
    <ZimAssetPairIcon base={base} quote={quote} />
    <View style={styles.body}>
      <View
        style={styles.label}
        accessibilityLabel={`Market List Item ${getCommonAssetName(base)} ${getCommonAssetName(quote)}`}
      >
        <AssetPairLabel base={base} quote={quote} leverage={leverage} />
        <Volume24Hours base={base} quote={quote} />
      </View>
      <View style={styles.price}>
        <AssetPairPrice base={base} quote={quote} />
        <PercentChange base={base} quote={quote} />
      </View>
    </View>
  </View>
))
