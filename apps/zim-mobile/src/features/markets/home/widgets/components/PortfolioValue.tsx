import type { ReactElement } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSelector } from 'react-redux'
import { hidePortfolioBalancesSelector } from '@veltra/app-shared/appState/selectors'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { portfolioOnWebSocketEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { getPercentChangeTone } from '@veltra/common-components/trendline/getPercentChangeTone'
import { writePercentChange } from '@veltra/common-components/trendline/writePercentChange'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Touchable } from '@veltra/design/touchable'
import { OpenBundledPositionsPoller } from '@veltra/margin/positions/pollers'
import { DISPLAY_HIDDEN_BALANCES, DISPLAY_NULL_NUMBER } from '@veltra/market-data/constants'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { usePortfolioPressableValue } from '@veltra/portfolio/hooks/usePortfolioPressableValue'
import { useShownTotal } from '@veltra/portfolio/hooks/useShownTotal'
import { PortfolioValueWarning } from '@veltra/portfolio/PortfolioValueWarning'
import { PortfolioSummaryProvider } from '@veltra/portfolio/summary/PortfolioSummaryProvider'
import { usePortfolioValue } from '../hooks/usePortfolioValue'

interface PortfolioValueProps {
  appQuote: string
  getFormattedValue: (value: number) => string
  right?: ReactElement
}

/** As large as a title, yet none: it is the face of a button. */
const AMOUNT = { type: 'heading2', accessibilityRole: 'text', 'aria-level': undefined } as const

const THIN_SPACE = '\u2009'

const writeChange = (change?: number) =>
  change === undefined ? DISPLAY_NULL_NUMBER : writePercentChange(change)

export const PortfolioValueComponent = ({ appQuote, getFormattedValue, right }: PortfolioValueProps) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const { width } = useWindowDimensions()
  const isHidden = useSelector(hidePortfolioBalancesSelector)
  const { onLongPress } = usePortfolioPressableValue({ trackEventLocation: 'Home screen long press' })
  const { totalBalance, isChangeLoading, ...performance } = usePortfolioValue(appQuote)
  const { balance, hasError } = useShownTotal(totalBalance)
  const change = hasError ? undefined : performance.change

  return (
    <Layout horizontal align="start" justify="between" gap={4} spacingHorizontal={5} spacingVertical={4}>
      <Layout shrink align="start" gap={1}>
        <Text type="label3" tone="neutral">
          {t('Portfolio.portfolioValue')}
        </Text>
        {totalBalance.isLoading ? (
          <SkeletonLoader.Text type="heading2" width={width / 3} />
        ) : (
          <Touchable
            accessible
            accessibilityRole="button"
            activeOpacity={0.6}
            onPress={() => navigate(Routes.Balances, { screen: Routes.Balances })}
            onLongPress={onLongPress}
          >
            {isHidden ? (
              <View style={styles.mask}>
                <Text {...AMOUNT} type="heading1" accessibilityLabel={t('Portfolio.hidden')}>
                  {DISPLAY_HIDDEN_BALANCES}
                </Text>
              </View>
            ) : (
              <Text {...AMOUNT}>
                {balance === undefined ? (
                  DISPLAY_NULL_NUMBER
                ) : (
                  <>
                    {getFormattedValue(balance)}
                    <Text {...AMOUNT} tone="dimmed">
                      {THIN_SPACE + getCommonAssetName(appQuote)}
                    </Text>
                  </>
                )}
              </Text>
            )}
          </Touchable>
        )}
        {totalBalance.isLoading || isChangeLoading ? (
          <SkeletonLoader.Text type="label1" width={width / 6} />
        ) : (
          <Text tone={getPercentChangeTone(change)}>{writeChange(change)}</Text>
        )}
        <PortfolioValueWarning.HomeAll value={totalBalance} spacingTop={2} />
      </Layout>
      {right}
      <OpenBundledPositionsPoller />
    </Layout>
  )
}

export const PortfolioValue = (props: PortfolioValueProps) => {
  const value = <PortfolioValueComponent {...props} />
  return useSelector(portfolioOnWebSocketEnabledSelector) ? (
    <PortfolioSummaryProvider>{value}</PortfolioSummaryProvider>
  ) : (
    value
  )
}

// Larger than the amount, but as high, so that the markets below stay where they are.
const styles = StyleSheet.create({ mask: { marginVertical: -4 } })
