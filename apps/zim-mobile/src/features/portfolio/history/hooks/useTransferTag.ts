import { useTranslation } from 'react-i18next'
import type { BadgeProps } from '@veltra/design/badge'
import type { LedgerEntry } from '@veltra/portfolio/ledger/entries'

type Status = LedgerEntry['status']

const TONES: Readonly<Partial<Record<NonNullable<Status>, BadgeProps['tone']>>> = {
  OnHold: 'warning',
  Success: 'positive',
  Failed: 'negative',
  Pending: 'primary',
  Bonding: 'info',
  Unbonding: 'info',
  Initiated: 'info',
}

/** What a tag says about a movement of money; nothing once it has arrived. */
export const useTransferTag = (status?: Status, isOnhold = false) => {
  const { t, i18n } = useTranslation()
  if (!status || (status === 'Success' && !isOnhold)) return undefined
  const key = `Transactions.Tag.${isOnhold ? 'onhold' : status.toLowerCase()}`
  if (!i18n.exists(key)) return undefined
  return { labelTag: t(key), labelTone: TONES[status] ?? ('neutral' as const) }
}
