import { useMemo } from 'react'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { FundingMode } from '../fundingMode'
import { METHOD_NAMES } from '../methods/names'
import { useFundingMethodRecords } from './methodQueries'

/** The one by which bitcoins go to an address. Nobody is asked to choose it, so it may still be on its way. */
export const useBitcoinMethod = ({ enabled }: { enabled: boolean }) => {
  const mode = enabled ? FundingMode.Withdraw : undefined
  const { data, ...query } = useFundingMethodRecords({ mode, asset: 'BTC' })
  const method = useMemo(() => {
    const record = data?.find(({ name }) => name === METHOD_NAMES.BITCOIN)
    return record && ({ ...record, asset: 'XBT' } as WithdrawalMethod)
  }, [data])
  return { ...query, method }
}
