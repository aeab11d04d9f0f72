import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { Button } from '@veltra/design/button'
import { Filter } from '@veltra/design/icons/Filter'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { openPositionsFiltersCountSelector } from '@veltra/orders/filters/selectors'
import { useNumberOfOpenPositions } from '@veltra/orders/hooks/useNumberOfOpenPositions'

/** Opens the order of the list, and tells whether it differs from the usual one. */
export const OpenPositionsFilterButton = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const count = useSelector(openPositionsFiltersCountSelector)
  const label = t('tradingActivity.positions.filter')
  return (
    <Button
      size="xs"
      emphasis="medium"
      tone="neutral"
      iconLeft={Filter}
      text={count}
      accessibilityLabel={count ? `${label} ${count}` : label}
      disabled={!useNumberOfOpenPositions()}
      onPress={() => navigate(Routes.OpenPositionsFilterPanel)}
    />
  )
}
