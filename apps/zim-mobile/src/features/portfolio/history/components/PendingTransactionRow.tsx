import { formatDistanceToNow, isFuture } from 'date-fns'
import { upperFirst } from 'es-toolkit/string'
import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { getDateFnsLocale } from '@veltra/app-shared/intl/getDateFnsLocale'
import { Text } from '@veltra/design/text'
import type { LedgerEntry } from '@veltra/portfolio/ledger/entries'
import { PortfolioActivityRow } from './PortfolioActivityRow'

interface PendingTransactionRowProps {
  transaction: LedgerEntry
  onTransactionPress: (transaction: LedgerEntry) => void
  isLast: boolean
}

/** An amount that is about to earn, or no longer. */
export const PendingTransactionRow = memo(
  ({ transaction, onTransactionPress, isLast }: PendingTransactionRowProps) => {
    const { t } = useTranslation()
    const end = transaction.unbondEnd ?? transaction.bondEnd
    return (
      <PortfolioActivityRow transaction={transaction} onPress={onTransactionPress} isLast={isLast}>
        {end && isFuture(end) && (
          <Text type="body2" tone="neutral">
            {upperFirst(
              t('Staking.durationRemaining', {
                duration: formatDistanceToNow(end, { locale: getDateFnsLocale() }),
              }),
            )}
          </Text>
        )}
      </PortfolioActivityRow>
    )
  },
)
