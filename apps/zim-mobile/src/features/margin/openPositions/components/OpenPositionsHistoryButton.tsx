import { useTranslation } from 'react-i18next'
import { Button } from '@veltra/design/button'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

/** Leads to all closed positions. */
export const OpenPositionsHistoryButton = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  return (
    <Button
      emphasis="medium"
      size="md"
      tone="neutral"
      text={t('tradingActivity.history.positionsButton')}
      onPress={() => navigate(Routes.HistoryNavigator, { tab: 'positions' })}
    />
  )
}
