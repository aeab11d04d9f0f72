import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { ListItem } from '@veltra/design/list-item'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import type { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

interface UnrealizedPnLAllocationRowProps {
  title: string
  icon: IconComponent
  /** In the user's currency. */
  totalPnl: number
  isLast: boolean
  /** Without it the row can't be pressed. */
  navigateTo?: Routes.PortfolioMargin | Routes.PortfolioFutures
}

/** What open positions have gained or lost, among the assets. */
export const UnrealizedPnLAllocationRow = ({
  title,
  icon,
  totalPnl,
  isLast,
  navigateTo,
}: UnrealizedPnLAllocationRowProps) => {
  const { navigate } = useNavigation()
  const quote = useSelector(quoteSelector)
  const { getFormattedValue } = useGetFormattedValueAndCommonName({
    assetId: quote,
    decimalPrecision: 'display_decimals',
  })
  const open = (route: NonNullable<typeof navigateTo>) => {
    trackEvent('Allocation Unrealized P&L row press')
    navigate(route)
  }
  return (
    <ListItem
      onPress={navigateTo && (() => open(navigateTo))}
      spacingBottom={isLast ? 3 : undefined}
      icon={<ListItem.CircleIcon icon={icon} />}
    >
      <ListItem.Left>
        <ListItem.LeftPrimaryLabel wrap>{title}</ListItem.LeftPrimaryLabel>
      </ListItem.Left>
      <ListItem.Right>
        <ZimTextDuo
          textAlign="right"
          primaryText={getFormattedValue(totalPnl)}
          secondaryText={getCommonAssetName(quote)}
        />
      </ListItem.Right>
    </ListItem>
  )
}
