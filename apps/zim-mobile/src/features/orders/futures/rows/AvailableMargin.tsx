import { StackActions, useNavigation as useStackNavigation } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/app-shared/assetNames'
import { AssetFormatter } from '@veltra/app-shared/formatting'
import { trackEvent } from '@veltra/app-shared/tracking'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { IconButton } from '@veltra/design/icon-button'
import { PlusCircle } from '@veltra/design/icons/PlusCircle'
import { Layout } from '@veltra/design/layout'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { activeFuturesInstrumentSelector } from '@veltra/futures/orderForm/selectors'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { NumberWithCurrency } from '@veltra/order-form/NumberWithCurrency'
import { OptionRow } from '@veltra/order-form/rows/OptionRow'
import { hasNoBalancesSelector } from '@veltra/portfolio/balances/selectors'
import { getOrderDecimals } from '../forms'
import { useFuturesAvailableMargin } from '../hooks/useFuturesAvailableMargin'

const useOpenTransfer = (quote: string) => {
  const { navigate } = useNavigation()
  const stack = useStackNavigation()
  const open = () => navigate(Routes.Transfer)
  return () => {
    trackEvent('Transfer asset pressed', { assetId: quote })
    if (getCurrentRoute()?.name === Routes.AssetPairDetails) return open()
    // The form lies above a modal screen, which would cover the transfer.
    stack.dispatch(StackActions.popToTop())
    setTimeout(open)
  }
}

/** What the futures account has left, with a way to add to it. */
export const AvailableMargin = ({ quote }: { quote: string }) => {
  const { t } = useTranslation()
  const { volumeInQuoteDecimals: numDecimals } = getOrderDecimals(
    useSelector(activeFuturesInstrumentSelector),
  )
  const { availableMargin } = useFuturesAvailableMargin(numDecimals)
  const formatter = useParameterizedSelector(AssetFormatter, { assetId: quote, numDecimals })
  const canTransfer = useSelector(hasNoBalancesSelector) === false
  const openTransfer = useOpenTransfer(quote)
  return (
    <OptionRow
      label="CreateFuturesTrade.marginSummary.availableMargin"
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
