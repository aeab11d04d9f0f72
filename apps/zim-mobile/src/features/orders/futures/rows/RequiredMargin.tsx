import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import {
  activeFuturesCreateOrderOrderTypeSelector,
  activeFuturesCreateOrderRequiredMarginSelector,
  activeFuturesInstrumentSelector,
} from '@veltra/futures/orderForm/selectors'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { NumberWithCurrency } from '@veltra/order-form/NumberWithCurrency'
import { OptionRow } from '@veltra/order-form/rows/OptionRow'
import { getOrderDecimals } from '../forms'

/** What the order binds. The exchange tells it only for orders that can trade at once. */
export const RequiredMargin = ({ quote }: { quote: string }) => {
  const orderType = useSelector(activeFuturesCreateOrderOrderTypeSelector)
  const margin = useSelector(activeFuturesCreateOrderRequiredMarginSelector)
  const { volumeInQuoteDecimals: numDecimals } = getOrderDecimals(
    useSelector(activeFuturesInstrumentSelector),
  )
  const formatter = useParameterizedSelector(AssetFormatter, { assetId: quote, numDecimals })
  const isTold = orderType === 'market' || orderType === 'limit'
  const isKnown = margin !== undefined && Number.isFinite(margin)
  return (
    <Layout testID="requiredMargin">
      <OptionRow
        label="CreateFuturesTrade.marginSummary.requiredMargin"
        tooltip="CreateFuturesTrade.tooltip.requiredMargin"
        product="futures"
        isUsingBottomSheet
      >
        {isTold ? (
          <NumberWithCurrency
            value={isKnown ? formatter.format(margin) : '–'}
            asset={isKnown ? getCommonAssetName(quote) : undefined}
          />
        ) : (
          <Text type="label1" tone="dimmed">
            -
          </Text>
        )}
      </OptionRow>
    </Layout>
  )
}
