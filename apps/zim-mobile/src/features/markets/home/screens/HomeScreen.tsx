import { useScrollToTop } from '@react-navigation/native'
import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { TopBanners, type ExtraBanner } from '@veltra/common-components/banners/TopBanners'
import { ListState } from '@veltra/common-components/list-state'
import { MarketItemSkeleton } from '@veltra/common-components/market-rows/MarketItemSkeleton'
import type { RowListHandle } from '@veltra/common-components/rowList'
import { Text } from '@veltra/design/text'
import { MarketAssetPairList } from '../components/MarketAssetPairList'
import { useMarkets } from '../hooks/useMarkets'

const BANNERS: readonly ExtraBanner[] = [
  'futures-status',
  'belgium-regulatory',
  'uk-regulatory',
  'delta-pre-remediation',
]

const SKELETON = <MarketItemSkeleton spacingHorizontal={5} spacingVertical={4} />

export const HomeScreen = () => {
  const { t } = useTranslation()
  const { top } = useSafeAreaInsets()
  const list = useRef<RowListHandle>(null)
  useScrollToTop(list)

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <TopBanners extraBanners={BANNERS} />
      <Text type="heading3" spacingHorizontal={5} spacingTop={5} spacingBottom={3}>
        {t('Markets.title')}
      </Text>
      <ListState of={useMarkets()} empty={t('Markets.empty')} skeleton={SKELETON}>
        {markets => <MarketAssetPairList data={markets} scrollRef={list} />}
      </ListState>
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
