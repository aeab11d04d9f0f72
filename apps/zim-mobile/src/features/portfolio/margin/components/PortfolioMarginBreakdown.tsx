import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { HorizontalInfoRow } from '@veltra/common-components/info-rows'
import { Container } from '@veltra/design/container'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { addUp } from '@veltra/framework/sum'
import { MarginHealth } from '@veltra/margin/MarginHealth'
import {
  equitySelector,
  freeMarginSelector,
  isMarginAccountKnownSelector,
  marginLevelSelector,
  usedMarginSelector,
} from '@veltra/margin/account/marginFigures'
import { usePositionPnl } from '@veltra/margin/usePositionPnl'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { DISPLAY_NULL_NUMBER } from '@veltra/market-data/constants'
import type { WithConversionFunctions } from '@veltra/portfolio/balances/conversion'
import {
  marginAccountHasErrorSelector,
  havePositionsFailedSelector,
} from '@veltra/portfolio/balances/errorStates'
import { PortfolioValueWarning } from '@veltra/portfolio/PortfolioValueWarning'
import { formattedValueOrDash, formattedValueOrUndefined } from '../../amountTexts'
import { PortfolioBalanceHeader } from './PortfolioBalanceHeader'
import { TotalCollateralValue } from './TotalCollateralValue'

const getTone = (gain = 0) => {
  if (gain === 0) return 'neutral'
  return gain > 0 ? 'positive' : 'negative'
}

/** How the margin account stands. */
export const PortfolioMarginBreakdown = ({ conversionFunctions }: WithConversionFunctions) => {
  const { t } = useTranslation()
  const quote = useSelector(quoteSelector)
  const currency = getCommonAssetName(quote)
  const formatter = useParameterizedSelector(AssetFormatter, {
    assetId: quote,
    decimalPrecision: 'display_decimals',
  })
  const { totalPnlValue, totalPnlPercent = DISPLAY_NULL_NUMBER } = usePositionPnl()
  const gain = addUp({
    margin: { value: totalPnlValue, hasFailed: useSelector(havePositionsFailedSelector) },
  })
  const isKnown = useSelector(isMarginAccountKnownSelector)
  const hasFailed = useSelector(marginAccountHasErrorSelector)

  const row = (name: string, value: ReactNode, isTold = isKnown) => (
    <HorizontalInfoRow
      left={t(`Portfolio.marginBreakdown.${name}`)}
      right={isTold ? value : DISPLAY_NULL_NUMBER}
      loading={!isTold && !hasFailed}
      spacingVertical={2}
    />
  )
  const amount = (text: string) =>
    /\d/.test(text) ? (
      <ZimTextDuo type="body2" textAlign="right" primaryText={text} secondaryText={currency} />
    ) : (
      <Text type="body2">{text}</Text>
    )
  return (
    <>
      <PortfolioBalanceHeader
        label={t('Portfolio.breakdown.marginVariation')}
        balance={formattedValueOrDash(quote, formatter, totalPnlValue, false, true)}
        percentage={totalPnlPercent}
        percentageColor={getTone(totalPnlValue)}
        isLoading={gain.isLoading}
      >
        <PortfolioValueWarning.Margin value={gain} spacingTop={2} />
      </PortfolioBalanceHeader>
      <Container paddingSize="md" spacingHorizontal={3}>
        {row(
          'collateralValue',
          <TotalCollateralValue conversionFunctions={conversionFunctions} />,
          // The balances tell it without the margin account.
          isKnown || hasFailed,
        )}
        {row(
          'marginEquity',
          amount(formattedValueOrUndefined(quote, formatter, useSelector(equitySelector))),
        )}
        {row('usedMargin', amount(formattedValueOrDash(quote, formatter, useSelector(usedMarginSelector))))}
        {row(
          'available',
          amount(formattedValueOrUndefined(quote, formatter, useSelector(freeMarginSelector))),
        )}
        {row('marginState', <MarginHealth level={useSelector(marginLevelSelector)} />)}
      </Container>
    </>
  )
}
