import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { FlatList, StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { openOrdersWebSocketsHaveLoadedSelector } from '@veltra/api/apiSlice/selectors'
import { Screen } from '@veltra/design/screen'
import { borderRadius, spacing } from '@veltra/design/tokens/metrics'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useSortedOpenOrders } from '@veltra/orders/hooks/useSortedOpenOrders'
import { isAndroid } from '@veltra/platform/os'
import { EntryRow } from '../components/EntryRow'
import { OpenOrdersScreenRefreshControl } from '../components/OpenOrdersScreenRefreshControl'
import { getOpenEntries } from '../hooks/openOrdersEntries'

/** All open orders, over the market that the user looks at. */
export const OpenOrdersModal = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const haveOpenOrdersLoaded = useSelector(openOrdersWebSocketsHaveLoadedSelector)
  const { openOrders, tickers, ordersDisplay } = useSortedOpenOrders()
  const entries = useMemo(
    () => getOpenEntries({ openOrders, haveOpenOrdersLoaded }),
    [openOrders, haveOpenOrdersLoaded],
  )
  return (
    <Screen>
      <Screen.NavBar
        title={t('tradingActivity.openOrders')}
        hasSafeArea={isAndroid}
        {...(isAndroid ? { onBack: goBack } : { onClose: goBack })}
      />
      <View style={styles.frame}>
        <FlatList
          data={entries}
          keyExtractor={({ id }) => id}
          renderItem={({ item, index }) => (
            <EntryRow
              entry={item}
              isLast={index === entries.length - 1}
              tickers={tickers}
              display={ordersDisplay}
            />
          )}
          stickyHeaderIndices={[0]}
          bounces={openOrders.length > 0}
          refreshControl={<OpenOrdersScreenRefreshControl />}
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
