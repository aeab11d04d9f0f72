import { useQuery } from '@tanstack/react-query'
import type { TfaId } from '@veltra/api/enumerations'
import {
  listTwoFactorConfigurations,
  listTwoFactorConfigurationsCacheKeys,
} from '@veltra/api/operations/secondFactors'

interface Options {
  configurationType: TfaId
  enabled?: boolean
}

/** What the account keeps for one purpose. All purposes share one request. */
export const useListTwoFactorConfigurations = ({ configurationType, enabled }: Options) =>
  useQuery({
    queryKey: listTwoFactorConfigurationsCacheKeys(),
    queryFn: async ({ signal }) => (await listTwoFactorConfigurations({ options: { signal } })).data,
    select: ({ result }) => result[configurationType],
    enabled,
  })
