import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { useSelectorWhenFocused } from '@veltra/common-components/hooks/useSelectorWhenFocused'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { DISPLAY_NULL_NUMBER } from '@veltra/market-data/constants'
import { openOrdersCountSelector } from '@veltra/orders/openOrders/count'
import { PortfolioValueWarning } from '@veltra/portfolio/PortfolioValueWarning'
import { useOpenOrdersTotalValue } from '../hooks/useOpenOrdersTotalValue'

/** What all open orders are worth in the user's currency. */
export const OpenOrderSummary = () => {
  const { t } = useTranslation()
  const quote = useSelector(quoteSelector)
  const formatter = useParameterizedSelector(AssetFormatter, {
    assetId: quote,
    decimalPrecision: 'display_decimals',
    isRounded: true,
  })
  const { isLoading, totalValue } = useOpenOrdersTotalValue()
  const { value, lacks, outdated } = useSelectorWhenFocused(openOrdersCountSelector)
  const isKnown = totalValue !== undefined && !lacks.includes('spot')
  return (
    <Layout spacingHorizontal={5} spacingVertical={5}>
      <Text tone="neutral">{t('Trades.Orders.open-orders')}</Text>
      <View style={styles.value}>
        {isLoading ? (
          <SkeletonLoader.Text type="heading2" width={150} />
        ) : (
          <ZimTextDuo
            type="heading2"
            primaryText={isKnown ? formatter.format(totalValue) : DISPLAY_NULL_NUMBER}
            secondaryText={isKnown ? getCommonAssetName(quote) : ''}
          />
        )}
      </View>
      <PortfolioValueWarning.Orders value={{ lacks: value > 0 ? lacks : [], outdated }} spacingTop={2} />
    </Layout>
  )
}

const styles = StyleSheet.create({ value: { minHeight: 40 } })
