import { useTranslation } from 'react-i18next'
import { HOME_TIME_PERIOD_FILTERS, type HomeTimePeriod } from '@veltra/market-data/homeFilters/filters'
import { ChoiceFilter, type ChoiceFilterProps } from './ChoiceFilter'

/** How far back the changes, charts and volumes of the rows look. */
export const TimePeriodFilter = (props: ChoiceFilterProps<HomeTimePeriod>) => {
  const { t } = useTranslation()
  return (
    <ChoiceFilter
      {...props}
      heading={t('Markets.settings.timePeriod.heading')}
      items={HOME_TIME_PERIOD_FILTERS.map(id => ({
        id,
        label: t(`Markets.settings.timePeriod.items.${id}`),
      }))}
    />
  )
}
