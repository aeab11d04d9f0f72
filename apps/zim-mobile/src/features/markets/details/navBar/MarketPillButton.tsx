import { StyleSheet } from 'react-native'
import { useScreenSize } from '@veltra/common-components/hooks/useScreenSize'
import { ZimAssetPairIcon } from '@veltra/design/asset-icon'
import { Foundation } from '@veltra/design/Foundation'
import { Layout } from '@veltra/design/layout'
import { Touchable } from '@veltra/design/touchable'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useMarketParams } from '../hooks/useMarketParams'
import { MarketLabel } from './MarketLabel'
import { NavBarVolume } from './NavBarVolume'

/** The market that is open; a press leads to the others. */
export const MarketPillButton = ({ volume }: { volume?: number }) => {
  const { navigate } = useNavigation()
  const { baseSymbol, quoteSymbol } = useMarketParams()
  const { isScreenNarrow } = useScreenSize()
  return (
    <Touchable
      activeOpacity={0.6}
      accessibilityRole="button"
      onPress={() => navigate(Routes.MarketsSearch)}
      style={styles.pill}
    >
      {/* Name and price need the room. */}
      {!isScreenNarrow && <ZimAssetPairIcon base={baseSymbol} quote={quoteSymbol} />}
      <Layout shrink>
        <MarketLabel />
        <NavBarVolume volume={volume} />
      </Layout>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  pill: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: Foundation.spacing[3] },
})
