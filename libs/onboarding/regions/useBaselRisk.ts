import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { getBaselRiskWithFallback } from '@veltra/api/operations/baselRisk'
import { getCountryCodeForBaselRisk } from '@veltra/app-shared/intl/countries/countryCodes'
import { setAccountBaselRiskCode } from '../state/accountActions'

const RETRY_DELAY_IN_MS = 2000

/**
 * Whether the exchange may serve the people of a country; in the USA, of a state by its abbreviation. Nothing is known
 * until it has answered for this very place.
 */
export const useBaselRisk = (country: string | null | undefined, regionAbbreviation?: string) => {
  const dispatch = useDispatch()
  const code = getCountryCodeForBaselRisk(country)
  const state = code === 'US' ? regionAbbreviation : undefined
  const isRated = !!code && (code !== 'US' || !!state)

  const { data, isPending, failureCount } = useQuery({
    queryKey: ['getBaselRiskWithFallback', code, state],
    queryFn: () => getBaselRiskWithFallback(code ?? '', state),
    enabled: isRated,
    retry: true,
    retryDelay: RETRY_DELAY_IN_MS,
    // An older rating may be out of date.
    gcTime: 0,
  })
  useEffect(() => {
    if (data) dispatch(setAccountBaselRiskCode(data.code ?? null))
  }, [dispatch, data])

  return {
    loading: isRated && isPending,
    /** The exchange has been asked in vain, and is being asked again. */
    isDelayed: isPending && failureCount > 0,
    restricted: data?.restricted,
    baselCode: data?.code,
  }
}
