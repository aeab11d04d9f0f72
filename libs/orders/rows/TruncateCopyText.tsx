import type { ReactNode } from 'react'
import { toCome } from '@veltra/framework/toCome'

/** An identifier, shortened in the middle; a press copies it whole. */
export const TruncateCopyText = toCome(
  'Identifiers that a press copies',
  ({ value }: { value: string }): ReactNode => value,
)
