import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { trackEvent } from '@veltra/app-shared/tracking'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { IconButton } from '@veltra/design/icon-button'
import { PlusCircle } from '@veltra/design/icons/PlusCircle'
import { Layout } from '@veltra/design/layout'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useFuturesAvailableMargin } from '@veltra/futures/hooks/useFuturesAvailableMargin'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { hasNoBalancesSelector } from '@veltra/portfolio/balances/selectors'
import { NumberWithCurrency } from '@veltra/order-form/NumberWithCurrency'
import { OptionRow, type OptionRowProps } from '@veltra/order-form/rows/OptionRow'

interface FuturesAvailableMarginProps extends Pick<OptionRowProps, 'label' | 'tooltipEvent'> {
  quote: string
  /** Those in which the market counts its quote asset. */
  numDecimals: number
}

/** What the futures account has left, with a way to add to it. */
export const FuturesAvailableMargin = ({ quote, numDecimals, ...row }: FuturesAvailableMarginProps) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const { availableMargin } = useFuturesAvailableMargin(numDecimals)
  const formatter = useParameterizedSelector(AssetFormatter, { assetId: quote, numDecimals })
  const canTransfer = useSelector(hasNoBalancesSelector) === false
  return (
    <OptionRow
      {...row}
      tooltip="CreateFuturesTrade.tooltip.availableMargin"
      product="futures"
      isUsingBottomSheet
    >
      <Layout horizontal align="center" gap={2}>
        {canTransfer && (
          <IconButton
            icon={PlusCircle}
            tone="neutral"
            emphasis="none"
            size="xs"
            testID="AddFuturesFundsButton"
            accessibilityLabel={t('CreateFuturesTrade.addFunds')}
            onPress={() => {
              trackEvent('Transfer asset pressed', { assetId: quote })
              // The form stays below, for the user to go on with what was added.
              navigate(Routes.Transfer)
            }}
          />
        )}
        {availableMargin === null ? (
          <SkeletonLoader.Text width={56} />
        ) : (
          <NumberWithCurrency value={formatter.format(availableMargin)} asset={getCommonAssetName(quote)} />
        )}
      </Layout>
    </OptionRow>
  )
}
