import { useTranslation } from 'react-i18next'
import { FlatList, StyleSheet } from 'react-native'
import { spacing } from '@veltra/design/tokens/metrics'
import { useOpenPositionsCount } from '@veltra/orders/hooks/useNumberOfOpenPositions'
import { ListModal } from '@veltra/orders/lists/ListModal'
import { PositionsRefreshControl } from '@veltra/orders/lists/refreshControls'
import { SectionHeader } from '@veltra/orders/lists/SectionHeader'
import { OpenPositionRow } from '../components/OpenPositionRow'
import { OpenPositionsFilterButton } from '../components/OpenPositionsFilterButton'
import { OpenPositionsPlaceholder } from '../components/OpenPositionsPlaceholder'
import { useSortedOpenPositions } from '../hooks/useSortedOpenPositions'

/** All open positions, over the market that the user looks at. */
export const OpenPositionsModal = () => {
  const { t, i18n } = useTranslation()
  const positions = useSortedOpenPositions()
  const count = useOpenPositionsCount()
  const isIncomplete = count.isLoading || count.lacks.length > 0
  return (
    <ListModal title={t('tradingActivity.openPositions')}>
      <FlatList
        data={positions}
        keyExtractor={({ pair }, index) => `${pair}-${index}`}
        renderItem={({ item, index }) => (
          <OpenPositionRow position={item} isLast={index === positions.length - 1 && !isIncomplete} />
        )}
        ListHeaderComponent={
          <SectionHeader
            title={t('Trades.Positions.open-positions').toLocaleUpperCase(i18n.language)}
            RightButton={OpenPositionsFilterButton}
          />
        }
        ListFooterComponent={isIncomplete ? <OpenPositionsPlaceholder count={count} /> : undefined}
        stickyHeaderIndices={[0]}
        bounces={positions.length > 0}
        refreshControl={<PositionsRefreshControl />}
        contentContainerStyle={styles.content}
      />
    </ListModal>
  )
}

const styles = StyleSheet.create({
  content: { paddingBottom: spacing[6] },
})
