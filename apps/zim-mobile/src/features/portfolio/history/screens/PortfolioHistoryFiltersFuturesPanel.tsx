import { sortBy } from 'es-toolkit/array'
import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { FilterPanel } from '@veltra/common-components/filter-panel'
import { DropdownButton } from '@veltra/design/dropdown-button'
import { setFuturesHistoryTypeFilter } from '@veltra/futures/history/actions'
import { futuresHistoryTypeFilterSelector } from '@veltra/futures/history/selectors'
import { FilterSection } from '../components/FilterSection'
import { getFuturesLedgerTypeKeys } from '../ledgerTypes'

const ALL = 'all'
const TYPES = [
  'futures assignment',
  'futures assignor',
  'futures assignee',
  'futures liquidation',
  'futures unwind',
  'settlement',
  'futures trade',
  'admin transfer',
  'transfer',
  'subaccount transfer',
  'fee credit',
  'legacy',
  'affiliate credit',
  'funding rate change',
  'cross-exchange transfer',
  'cross-exchange transfer failed',
  'conversion credit',
  'loan transfer',
  'conversion',
  'interest payment',
  'interest payment credit',
  'futures unwind bankrupt',
  'futures unwind counterparty',
]

/** Limits the history of the futures wallet. */
export const PortfolioHistoryFiltersFuturesPanel = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const items = useMemo(() => {
    const withLabel = (id: string) => ({ id, label: t(getFuturesLedgerTypeKeys(id)) })
    const types = TYPES.map(withLabel)
    return [withLabel(ALL), ...sortBy(types, ['label'])]
  }, [t])
  const chosen = useSelector(futuresHistoryTypeFilterSelector)
  const choose = (id: string) => {
    trackEvent('History - Type filter selection', { type: id })
    const type = id === ALL ? undefined : id
    // It ends the load that is on its way, and only another type begins the next one.
    if (type !== chosen) dispatch(setFuturesHistoryTypeFilter(type))
  }
  return (
    <FilterPanel>
      <FilterSection title={t('Portfolio.history.filters.type')}>
        <DropdownButton
          items={items}
          value={chosen}
          placeholder={t(getFuturesLedgerTypeKeys(ALL))}
          onChange={choose}
        />
      </FilterSection>
    </FilterPanel>
  )
}
