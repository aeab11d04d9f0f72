import { Badge, type BadgeProps } from '@veltra/design/badge'
import type { LedgerEntry } from '@veltra/portfolio/ledger/entries'
import { useTransferTag } from '../hooks/useTransferTag'

interface ActivityStatusTagProps extends Pick<LedgerEntry, 'status' | 'isOnhold'> {
  spacingStart?: BadgeProps['spacingStart']
}

/** Tells where a movement of money stands that hasn't arrived. */
export const ActivityStatusTag = ({ status, isOnhold, spacingStart }: ActivityStatusTagProps) => {
  const tag = useTransferTag(status, isOnhold)
  return tag ? <Badge size="sm" text={tag.labelTag} tone={tag.labelTone} spacingStart={spacingStart} /> : null
}
