import i18next from 'i18next'
import type { HistoryGroupName } from '@veltra/futures/history/groupHistoryItems'

const LABELS: Record<HistoryGroupName, string> = {
  today: 'Shared.today',
  thisMonth: 'Shared.thisMonth',
  older: 'Shared.older',
}

/** The title of a period. Where nothing is newer, nothing is older either. */
export const getGroupedTransactionItemsSectionTitle = (
  name: HistoryGroupName,
  t: (key: string) => string,
  isOnlyGroup: boolean,
) => t(isOnlyGroup && name === 'older' ? 'Shared.recent' : LABELS[name]).toLocaleUpperCase(i18next.language)
