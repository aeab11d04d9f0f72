import { useTranslation } from 'react-i18next'
import { Button } from '@veltra/design/button'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import type { HistoryTab } from '@veltra/orders/routes'

/** Leads to what has been closed: all positions on margin, unless another tab of the history is named. */
export const OpenPositionsHistoryButton = ({ tab = 'positions' }: { tab?: HistoryTab }) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  return (
    <Button
      emphasis="medium"
      size="md"
      tone="neutral"
      text={t(`tradingActivity.history.${tab === 'positions' ? 'positionsButton' : 'ordersButton'}`)}
      onPress={() => navigate(Routes.HistoryNavigator, { tab })}
    />
  )
}
