import { useTranslation } from 'react-i18next'
import { FlatList, StyleSheet, View } from 'react-native'
import { Screen } from '@veltra/design/screen'
import { borderRadius, spacing } from '@veltra/design/tokens/metrics'
import { EMPTY_ARRAY } from '@veltra/market-data/collections'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { PositionsRefreshControl } from '@veltra/orders/lists/refreshControls'
import { SectionHeader } from '@veltra/orders/lists/SectionHeader'
import { isAndroid } from '@veltra/platform/os'
import { OpenPositionRow } from '../components/OpenPositionRow'
import { OpenPositionsFilterButton } from '../components/OpenPositionsFilterButton'
import { useSortedOpenPositions } from '../hooks/useSortedOpenPositions'

/** All open positions, over the market that the user looks at. */
export const OpenPositionsModal = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const positions = useSortedOpenPositions() ?? EMPTY_ARRAY
  return (
    <Screen>
      <Screen.NavBar
        title={t('tradingActivity.openPositions')}
        hasSafeArea={isAndroid}
        {...(isAndroid ? { onBack: goBack } : { onClose: goBack })}
      />
      <View style={styles.frame}>
        <FlatList
          data={positions}
          keyExtractor={({ pair }, index) => `${pair}-${index}`}
          renderItem={({ item, index }) => (
            <OpenPositionRow position={item} isLast={index === positions.length - 1} />
          )}
          ListHeaderComponent={
            <SectionHeader
              title={t('Trades.Positions.open-positions').toUpperCase()}
              RightButton={OpenPositionsFilterButton}
            />
          }
          stickyHeaderIndices={[0]}
          bounces={positions.length > 0}
          refreshControl={<PositionsRefreshControl />}
          contentContainerStyle={styles.content}
        />
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({
  frame: {
    flex: 1,
    marginHorizontal: spacing[3],
    borderTopLeftRadius: borderRadius[7],
    borderTopRightRadius: borderRadius[7],
    overflow: 'hidden',
  },
  content: { paddingBottom: spacing[6] },
})
