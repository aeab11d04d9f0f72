import type { ReactNode } from 'react'
import { toCome } from '@veltra/framework/toCome'

/** Gives what draws the warnings about the chosen deposit method. */
export const useRenderDepositWarnings: () => () => ReactNode = toCome(
  'Warnings about deposits',
  () => () => null,
)
