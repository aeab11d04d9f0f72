import { useTranslation } from 'react-i18next'
import { toCome } from '@veltra/framework/toCome'
import type { PortfolioSection } from '../sections'

/** What is about to earn, or no longer; of one asset, or of all. */
export const usePendingTransactions = toCome(
  'The section of pending allocations',
  (_assetId?: string): PortfolioSection => {
    const { t } = useTranslation()
    return {
      title: t('Portfolio.pendingTransactions'),
      data: [],
      renderItem: () => null,
      keyExtractor: (_row, index) => `portfolio-pending-transaction-${index}`,
    }
  },
)
