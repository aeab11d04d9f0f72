import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { FilterPanel } from '@veltra/common-components/filter-panel'
import { DropdownButton } from '@veltra/design/dropdown-button'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { setLedgerTypeFilter } from '@veltra/portfolio/ledger/actions'
import { ledgerEntriesTypeFilterSelector } from '@veltra/portfolio/ledger/selectors'
import { AssetFilterCard } from '../components/AssetFilterCard'
import { FilterSection } from '../components/FilterSection'

const TYPES = ['all', 'deposit', 'withdrawal', 'trade', 'earn', 'margin', 'rollover', 'settled', 'nft']

/** Limits the history of the spot wallet and of margin. Each choice shows at once in the list behind. */
export const PortfolioHistoryFilters = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { assetName } = useParams<Routes.PortfolioHistoryFilters>()
  const choose = (type: string) => {
    trackEvent('History - Type filter selection', { type })
    dispatch(setLedgerTypeFilter(type))
  }
  return (
    <FilterPanel>
      <FilterSection title={t('Portfolio.history.filters.type')}>
        <DropdownButton
          items={TYPES.map(id => ({ id, label: t(`Portfolio.history.typeOptions.${id}`) }))}
          value={useSelector(ledgerEntriesTypeFilterSelector)}
          onChange={choose}
        />
      </FilterSection>
      {!assetName && (
        <FilterSection title={t('Portfolio.history.filters.assets')}>
          <AssetFilterCard />
        </FilterSection>
      )}
    </FilterPanel>
  )
}
