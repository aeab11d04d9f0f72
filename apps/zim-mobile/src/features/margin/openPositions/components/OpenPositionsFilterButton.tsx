import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { FilterButton } from '@veltra/common-components/filter-panel'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { openPositionsFiltersCountSelector } from '@veltra/orders/filters/selectors'
import { useOpenPositionsCount } from '@veltra/orders/hooks/useNumberOfOpenPositions'

/** Opens the order of the list, and tells whether it differs from the usual one. */
export const OpenPositionsFilterButton = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  return (
    <FilterButton
      label={t('tradingActivity.positions.filter')}
      count={useSelector(openPositionsFiltersCountSelector)}
      disabled={useOpenPositionsCount().value === 0}
      onPress={() => navigate(Routes.OpenPositionsFilterPanel)}
    />
  )
}
