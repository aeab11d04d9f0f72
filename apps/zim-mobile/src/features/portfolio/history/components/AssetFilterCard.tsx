import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { Button } from '@veltra/design/button'
import { Card } from '@veltra/design/card'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { removeLedgerAssetFilter } from '@veltra/portfolio/ledger/actions'
import { ledgerEntriesAssetFilterSelector } from '@veltra/portfolio/ledger/selectors'
import { HistoryFiltersAssetPill } from './HistoryFiltersAssetPill'

/** The assets to which the history is limited, and the way to choose others. */
export const AssetFilterCard = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const assets = useSelector(ledgerEntriesAssetFilterSelector)
  return (
    <Card>
      <Layout horizontal align="center" justify="between" gap={3}>
        <Layout horizontal flex wrap gap={2}>
          {assets?.length ? (
            assets.map(asset => (
              <HistoryFiltersAssetPill
                key={asset}
                asset={asset}
                onRemove={removed => dispatch(removeLedgerAssetFilter(removed))}
              />
            ))
          ) : (
            <Text type="body2">{t('Portfolio.history.typeOptions.all')}</Text>
          )}
        </Layout>
        <Button
          size="xs"
          emphasis="medium"
          tone="neutral"
          text={t('Portfolio.history.assetFilter.change')}
          onPress={() => navigate(Routes.PortfolioHistoryFiltersAsset)}
        />
      </Layout>
    </Card>
  )
}
