import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { TopBanners, type ExtraBanner } from '@veltra/common-components/banners/TopBanners'
import { IconButton } from '@veltra/design/icon-button'
import { BackHistory } from '@veltra/design/icons/BackHistory'
import { Layout } from '@veltra/design/layout'
import { NavBar } from '@veltra/design/nav-bar'
import { Screen } from '@veltra/design/screen'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { portfolioChartSelectedIntervalSelector } from '@veltra/portfolio/history/selectors'
import { getPnlSpan } from './pnlLabels'
import { PortfolioBalanceChange } from './PortfolioBalanceChange'
import { PortfolioNavBarLabel } from './PortfolioNavBarLabel'

const BANNERS: readonly ExtraBanner[] = [
  'futures-status',
  'belgium-regulatory',
  'uk-regulatory',
  'stake-restricted',
]
const ALL = { assetCategory: 'all' }

interface PortfolioPageNavBarProps {
  /** What the whole portfolio is worth, in the user's currency; absent while it can't be told. */
  balance?: number
  isLoading: boolean
  onHistoryPress: () => void
  testID?: string
}

export const PortfolioPageNavBar = memo(
  ({ balance, isLoading, onHistoryPress, testID }: PortfolioPageNavBarProps) => {
    const { t } = useTranslation()
    const quote = useSelector(quoteSelector)
    const interval = useParameterizedSelector(portfolioChartSelectedIntervalSelector, ALL)
    return (
      <Screen.NavBar
        headerLeft={
          <Layout flex spacingStart={5} spacingTop={3} spacingBottom={4}>
            <PortfolioNavBarLabel
              balanceLabelKey="Portfolio.portfolioValue"
              pnlLabelKey={`Portfolio.${getPnlSpan(interval)}Pnl`}
            />
            <PortfolioBalanceChange key={quote} balance={balance} isLoading={isLoading} testID={testID} />
          </Layout>
        }
        headerRight={
          <IconButton
            icon={BackHistory}
            tone="neutral"
            emphasis="medium"
            size="sm"
            spacingHorizontal={5}
            accessibilityLabel={t('Portfolio.viewHistory')}
            onPress={onHistoryPress}
          />
        }
      >
        <NavBar.Top>
          <TopBanners extraBanners={BANNERS} />
        </NavBar.Top>
      </Screen.NavBar>
    )
  },
)
