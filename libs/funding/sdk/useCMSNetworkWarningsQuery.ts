import { useQuery } from '@tanstack/react-query'
import { readList } from '@veltra/api/readLists'
import { buildConfig } from '@veltra/framework/buildConfig'
import type { CMSNetworkWarning } from '../methods/types'
import { useFundingSDKFeatureFlagTyped } from './flags'

const STALE_TIME = 60 * 60_000

/** All that the content service warns of. No `data` where it doesn't have the say, or doesn't answer. */
export const useCMSNetworkWarningsQuery = () => {
  const isResponsible = useFundingSDKFeatureFlagTyped('enableNetworkWarningsFromSanity') === true
  return useQuery({
    queryKey: ['cmsNetworkWarnings'],
    queryFn: async ({ signal }) => {
      const response = await fetch(buildConfig.CMS_API_URL, { signal })
      if (!response.ok) throw new Error(`The content service answered with ${response.status}.`)
      const { result } = (await response.json()) as { result?: CMSNetworkWarning[] }
      return readList(result, ['mode', 'text'], 'network warnings')
    },
    enabled: isResponsible && buildConfig.CMS_API_URL !== '',
    // The cache keeps what came before the switch was turned off.
    select: warnings => (isResponsible ? warnings : undefined),
    staleTime: STALE_TIME,
  })
}
