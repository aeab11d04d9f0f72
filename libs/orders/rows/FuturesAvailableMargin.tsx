import { StackActions, useNavigation } from '@react-navigation/native'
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
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { hasNoBalancesSelector } from '@veltra/portfolio/balances/selectors'
import { NumberWithCurrency } from '@veltra/order-form/NumberWithCurrency'
import { OptionRow, type OptionRowProps } from '@veltra/order-form/rows/OptionRow'

const open = () => navigationService.navigate(Routes.Transfer)

const useOpenTransfer = (quote: string) => {
  const stack = useNavigation()
  return () => {
    trackEvent('Transfer asset pressed', { assetId: quote })
    if (navigationService.getCurrentRoute()?.name === Routes.AssetPairDetails) return open()
    // The form lies above a modal screen, which would cover the transfer.
    stack.dispatch(StackActions.popToTop())
    setTimeout(open)
  }
}

interface FuturesAvailableMarginProps extends Pick<OptionRowProps, 'label' | 'tooltipEvent'> {
  quote: string
  /** Those in which the market counts its quote asset. */
  numDecimals: number
}

/** What the futures account has left, with a way to add to it. */
export const FuturesAvailableMargin = ({ quote, numDecimals, ...row }: FuturesAvailableMarginProps) => {
  const { t } = useTranslation()
  const { availableMargin } = useFuturesAvailableMargin(numDecimals)
  const formatter = useParameterizedSelector(AssetFormatter, { assetId: quote, numDecimals })
  const canTransfer = useSelector(hasNoBalancesSelector) === false
  const openTransfer = useOpenTransfer(quote)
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
            onPress={openTransfer}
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
