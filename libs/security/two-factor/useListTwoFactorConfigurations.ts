import { useQuery } from '@tanstack/react-query'
import type { TfaId } from '@veltra/api/enumerations'
import { listTwoFactorConfigurations } from '@veltra/api/operations/secondFactors'
import { queryOf } from '@veltra/api/queryOf'

interface Options {
  configurationType: TfaId
  enabled?: boolean
}

/** What the account keeps for one purpose. All purposes share one request. */
export const useListTwoFactorConfigurations = ({ configurationType, enabled }: Options) =>
  useQuery({
    ...queryOf(listTwoFactorConfigurations),
    select: ({ result }) => result[configurationType],
    enabled,
  })
