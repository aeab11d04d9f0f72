import { useTranslation } from 'react-i18next'
import { useStore } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { withPercentSign } from '@veltra/app-shared/formatting/numberFormatter'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { AssetIcon } from '@veltra/design/asset-icon'
import { Card } from '@veltra/design/card'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import type { RootState } from '@veltra/framework/state'
import { assetPairFromAssetPairId } from '@veltra/market-data/pairs/pairFacts'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { showBuyForm } from '@veltra/order-form/draft/showBuyForm'
import { toUnderlyingAsset } from '@veltra/portfolio/balances/variants'

export interface StakeableAsset {
  stakingAssetId: string
  /** Per cent a year. */
  reward: string
}

const DOLLAR = 'USD'

/** An asset that could earn once the user has some, and the way to get it. */
export const StakeableAssetTile = ({ item: { stakingAssetId, reward } }: { item: StakeableAsset }) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const store = useStore<RootState>()
  const base = toUnderlyingAsset(stakingAssetId)

  const buy = () => {
    trackEvent('Buy Stakeable Asset Pressed', { assetId: stakingAssetId })
    if (base === DOLLAR) {
      return navigate(Routes.Funding, { assetId: DOLLAR, isFiat: true, type: 'deposit' })
    }
    const appQuote = quoteSelector(store.getState())
    const hasMarket = !!assetPairFromAssetPairId(store.getState(), { assetPairId: base + appQuote })
    const quote = hasMarket ? appQuote : DOLLAR
    showBuyForm(store, base + quote)
    navigate(Routes.AssetPairDetails, { baseSymbol: base, quoteSymbol: quote })
  }
  return (
    <Card onPress={buy}>
      <Layout horizontal align="center" gap={4} style={{ minHeight: 52 }}>
        <AssetIcon asset={base} />
        <Layout>
          <Text type="label1" testID={addTestID('assetName')}>
            {getCommonAssetName(base)}
          </Text>
          <Text type="label1" tone="positive">{`${withPercentSign(reward)} ${t('Portfolio.apr')}`}</Text>
        </Layout>
      </Layout>
    </Card>
  )
}
