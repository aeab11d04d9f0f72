import { useScrollToTop } from '@react-navigation/native'
import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useSelector } from 'react-redux'
import { TopBanners, type ExtraBanner } from '@veltra/common-components/banners/TopBanners'
import type { RowListHandle } from '@veltra/common-components/rowList'
import { Text } from '@veltra/design/text'
import { spotMarginAssetPairsSelector } from '@veltra/market-data/assetsList'
import { MarketAssetPairList } from '../components/MarketAssetPairList'
import { MarketItemSkeleton } from '../components/MarketItemSkeleton'
import { marketListStyles } from '../components/marketListStyles'

const BANNERS: readonly ExtraBanner[] = [
  'futures-status',
  'belgium-regulatory',
  'uk-regulatory',
  'delta-pre-remediation',
]

export const HomeScreen = () => {
  const { t } = useTranslation()
  const { top } = useSafeAreaInsets()
  const assetPairs = useSelector(spotMarginAssetPairsSelector)
  const list = useRef<RowListHandle>(null)
  useScrollToTop(list)

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <TopBanners extraBanners={BANNERS} />
      <Text type="heading3" spacingHorizontal={5} spacingTop={5} spacingBottom={3}>
        {t('Markets.title')}
      </Text>
      {assetPairs.length > 0 ? <MarketAssetPairList data={assetPairs} scrollRef={list} /> : <LoadingRows />}
    </View>
  )
}

const LoadingRows = () =>
  Array.from({ length: 10 }, (_, index) => (
    <View key={index} style={marketListStyles.row}>
      <MarketItemSkeleton />
    </View>
  ))

const styles = StyleSheet.create({ screen: { flex: 1 } })
