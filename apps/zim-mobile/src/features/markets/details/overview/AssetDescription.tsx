import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { useSelector } from 'react-redux'
import { Divider } from '@veltra/design/divider'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { AssetNameGetter } from '@veltra/market-data/assets/identifiers'
import { useMarketParams } from '../hooks/useMarketParams'

const LINES = 2

/** What the base asset is, for the assets that have a description. */
export const AssetDescription = () => {
  const { t, i18n } = useTranslation()
  const { baseSymbol } = useMarketParams()
  const getName = useSelector(AssetNameGetter)
  const [isExpanded, setIsExpanded] = useState(false)
  const key = `ASSETS.${baseSymbol}.BODY`
  if (!i18n.exists(key)) return <View style={{ height: 8 }} />
  return (
    <Layout gap={3} spacingBottom={3}>
      <Divider />
      <Text accessibilityRole="header">
        {t('AssetPairDetails.Overview.aboutAsset', { assetName: getName(baseSymbol) })}
      </Text>
      <Text type="body2" tone="neutral" numberOfLines={isExpanded ? undefined : LINES}>
        {t(key)}
      </Text>
      <Text tone="brand" accessibilityRole="button" onPress={() => setIsExpanded(!isExpanded)}>
        {t(`AssetPairDetails.Overview.${isExpanded ? 'readLess' : 'readMore'}`)}
      </Text>
    </Layout>
  )
}
