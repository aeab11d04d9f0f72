import { useQuery } from '@tanstack/react-query'
import type { TfaId } from '@veltra/api/enumerations'
import { listTwoFactorConfigurations } from '@veltra/api/operations/secondFactors'
import { queryOf } from '@veltra/api/queryOf'
import { listFactors } from './listFactors'

interface Options {
  configurationType: TfaId
  enabled?: boolean
}

/** What the account keeps for one purpose. All purposes share one request. */
export const useListTwoFactorConfigurations = ({ configurationType, enabled }: Options) =>
  useQuery({
    ...queryOf(listTwoFactorConfigurations),
    queryFn: async ({ signal }) => (await listFactors({ options: { signal } })).data,
    select: ({ result }) => result[configurationType],
    enabled,
  })
