import { useLocaleInfo } from './useLocaleInfo'

/** What the exchange may offer differs between the parts of these countries. */
const WITH_REGIONS: readonly unknown[] = ['CA', 'US']

export const isRegionSkipped = (country: string | null | undefined) => !WITH_REGIONS.includes(country)

/** The parts of a country by their ids, once they are known. */
export const useRegions = (country: string | null | undefined) => {
  const { localeInfo, isLoadingLocaleInfo, isDelayed } = useLocaleInfo(country)
  return { regions: localeInfo?.provinces ?? undefined, isLoading: isLoadingLocaleInfo, isDelayed }
}
