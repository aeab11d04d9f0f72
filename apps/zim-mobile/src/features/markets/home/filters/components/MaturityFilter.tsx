import { useTranslation } from 'react-i18next'
import { futuresMaturityFilterSelector, setFuturesMaturityFilter } from '@veltra/market-data/homeFilters'
import { ChoiceFilter } from './ChoiceFilter'

const TEXTS = { all: 'Shared.all', perpetuals: 'homeFilters.perpetuals', fixed: 'homeFilters.fixed' }
const MATURITIES = ['all', 'perpetuals', 'fixed'] as const

export const MaturityFilter = () => {
  const { t } = useTranslation()
  return (
    <ChoiceFilter
      heading={t('Markets.maturity')}
      items={MATURITIES.map(id => ({ id, label: t(TEXTS[id]) }))}
      selector={futuresMaturityFilterSelector}
      action={setFuturesMaturityFilter}
    />
  )
}
