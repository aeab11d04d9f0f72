import { useQuery } from '@tanstack/react-query'
import { getCountryInfoV2, type CountryInfo } from '@veltra/api/operations/locale'
import { queryOf } from '@veltra/api/queryOf'

const RETRY_DELAY_IN_MS = 2000

/** Lengths of phone numbers that are in use there, and that the exchange doesn't list. */
const FURTHER_LENGTHS: Readonly<Partial<Record<string, readonly number[]>>> = { IDN: [11, 12], MYS: [10] }

const complete = ({ telephone_digits: lengths, ...info }: CountryInfo): CountryInfo => {
  const further = FURTHER_LENGTHS[info.country_code ?? '']
  return { ...info, telephone_digits: lengths && [...new Set([...lengths, ...(further ?? [])])] }
}

/** How people of a country write their addresses and numbers. Asked for until it is there. */
export const useLocaleInfo = (country: string | null | undefined) => {
  const { data, isPending, failureCount } = useQuery({
    ...queryOf(getCountryInfoV2, { path: { countryCode: country ?? '' } }),
    select: ({ result }) => complete(result),
    enabled: !!country,
    staleTime: Infinity,
    retry: true,
    retryDelay: RETRY_DELAY_IN_MS,
  })
  return { localeInfo: data, isLoadingLocaleInfo: isPending, isDelayed: isPending && failureCount > 0 }
}
