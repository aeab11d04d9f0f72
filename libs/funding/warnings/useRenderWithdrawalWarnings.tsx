import type { ReactNode } from 'react'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { toCome } from '@veltra/framework/toCome'

/** Gives what draws the warnings about the network of a withdrawal address. */
export const useRenderWithdrawalWarnings: (address?: WithdrawalAddress) => () => ReactNode = toCome(
  'Warnings about withdrawals',
  () => () => null,
)
