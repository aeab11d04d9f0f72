import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { FilterButton } from '@veltra/common-components/filter-panel'
import { ContextMenuButton } from '@veltra/design/context-menu'
import { IconButton } from '@veltra/design/icon-button'
import { DotsHorizontal } from '@veltra/design/icons/DotsHorizontal'
import { Layout } from '@veltra/design/layout'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isOrderCancellingSelector } from '@veltra/orders/cancelling/selectors'
import { openOrdersFiltersCountSelector } from '@veltra/orders/filters/selectors'
import { useCancelAllOrdersAlert } from '@veltra/orders/hooks/useCancelAllOrdersAlert'
import { openOrderLengthSelector } from '@veltra/orders/openOrders/selectors'

/** Offers to cancel all orders at once. */
export const OpenOrderOverflowButton = () => {
  const { t } = useTranslation()
  const { openDialog } = useCancelAllOrdersAlert()
  const isCancelling = useSelector(isOrderCancellingSelector)
  const disabled = useSelector(openOrderLengthSelector) === 0 || isCancelling
  const label = t('tradingActivity.orders.more')
  const button = (
    <IconButton
      icon={DotsHorizontal}
      size="xs"
      emphasis="medium"
      tone="neutral"
      disabled={disabled}
      accessibilityLabel={label}
    />
  )
  if (disabled) return button
  return (
    <ContextMenuButton
      items={[{ id: '0', label: t('MarketDetails.orderMenu.cancelAll') }]}
      onChange={openDialog}
      accessibilityLabel={label}
      testID="moreOptions"
    >
      {button}
    </ContextMenuButton>
  )
}

/** Opens the choices for the list, and tells how many differ from the usual ones. */
export const OpenOrdersFilterButton = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  return (
    <FilterButton
      label={t('tradingActivity.orders.filter')}
      count={useSelector(openOrdersFiltersCountSelector)}
      disabled={useSelector(openOrderLengthSelector) === 0}
      onPress={() => navigate(Routes.OpenOrdersFilterPanel)}
    />
  )
}

export const OpenOrdersHeaderButtons = () => (
  <Layout horizontal align="center" gap={2}>
    <OpenOrderOverflowButton />
    <OpenOrdersFilterButton />
  </Layout>
)
