import { useTranslation } from 'react-i18next'
import { EmptyState, ErrorState } from '@veltra/common-components/empty-states'
import { BalanceLoadingRow } from '../../components/rows/BalanceLoadingRow'
import type { HistoryTab } from '../historyTab'
import { HistorySlice } from './HistorySlice'

const SKELETONS = Array.from({ length: 15 }, (_, index) => `brick-${index}`)

/** In place of the rows of a list that has none. */
export const HistoryPlaceholder = ({ isAwaited, hasFailed, fetchData, resetFilters }: HistoryTab) => {
  const { t } = useTranslation()
  if (isAwaited) {
    return SKELETONS.map((key, index) => {
      const place = { isFirst: index === 0, isLast: index === SKELETONS.length - 1 }
      return (
        <HistorySlice key={key} {...place}>
          <BalanceLoadingRow {...place} />
        </HistorySlice>
      )
    })
  }
  if (hasFailed) {
    return (
      <ErrorState.Container
        spacingHorizontal={3}
        copy={t('Components.listState.failed')}
        buttonCopy={t('Components.listState.retry')}
        onPress={fetchData}
      />
    )
  }
  return <EmptyState.Container spacingHorizontal={3} onPress={resetFilters} />
}
