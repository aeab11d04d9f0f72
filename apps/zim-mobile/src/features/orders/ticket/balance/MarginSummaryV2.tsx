import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import type { OrderSide } from '@veltra/api/enumerations'
import type { TradingStats } from '@veltra/api/operations/margin'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { DashedText } from '@veltra/common-components/info-rows'
import { Layout } from '@veltra/design/layout'
import { color } from '@veltra/design/tokens/colors'
import { Touchable } from '@veltra/design/touchable'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { LeverageStatus } from '@veltra/order-form/LeverageStatus'
import { NumberWithCurrency } from '@veltra/order-form/NumberWithCurrency'
import { HEIGHT_ROW } from '@veltra/order-form/rows/constants'
import { useBalanceFormatter } from '@veltra/order-form/useAmountFormatter'

interface MarginSummaryV2Props {
  base: string
  quote: string
  tradeType: OrderSide
  tradingStats?: TradingStats
}

const toNumber = (text?: string) => (text ? Number(text) : undefined)

/** What the order can take on margin, and what it does to the account, as the exchange works it out. */
export const MarginSummaryV2 = ({ base, quote, tradeType, tradingStats = {} }: MarginSummaryV2Props) => {
  const isSell = tradeType === 'sell'
  const { navigate } = useNavigation()
  const asset = isSell ? base : quote
  const { margin_trading_power, margin_trading_power_quote, ...stats } = tradingStats
  const availableToTrade = isSell ? margin_trading_power : margin_trading_power_quote
  const formatter = useBalanceFormatter(asset)

  const explainAvailable = () =>
    navigate(Routes.AvailableToTradePanel, {
      base,
      quote,
      tradeType,
      availableToTrade,
      availableMargin: stats.cat,
      borrowRate: stats.borrow_rate,
      refCurrency: stats.ref_currency,
    })
  const explainState = () =>
    navigate(Routes.ProjectedStatePanel, {
      currentLeverage: toNumber(stats.leverage),
      projectedLeverage: toNumber(stats.proj_leverage),
      currentStatus: stats.equity_status,
      projectedStatus: stats.proj_equity_status,
    })
  return (
    <>
      <ExplainedRow label="CreateTrade.marginSummary.availableToTrade" onPress={explainAvailable}>
        {availableToTrade ? (
          <NumberWithCurrency value={formatter.format(availableToTrade)} asset={getCommonAssetName(asset)} />
        ) : (
          <NumberWithCurrency value="–" />
        )}
      </ExplainedRow>
      <ExplainedRow label="CreateTrade.marginSummary.projectedPortfolioState" onPress={explainState}>
        <LeverageStatus status={stats.proj_equity_status} leverage={toNumber(stats.proj_leverage)} />
      </ExplainedRow>
    </>
  )
}

/** Its label opens a panel with more. */
const ExplainedRow = (props: { label: string; onPress: () => void; children: ReactNode }) => {
  const { t } = useTranslation()
  return (
    <Layout horizontal align="center" justify="between" gap={4} style={{ minHeight: HEIGHT_ROW }}>
      <Touchable activeOpacity={1} hitSlopVertical={8} style={{ flexShrink: 1 }} onPress={props.onPress}>
        <DashedText tone="neutral" dashColor={color.grey['opacity-56']}>
          {t(props.label)}
        </DashedText>
      </Touchable>
      {props.children}
    </Layout>
  )
}
