import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { profileRegionSelector } from '@veltra/onboarding/regions/profileRegion'
import { isRegionSkipped, useRegions } from '@veltra/onboarding/regions/useRegions'
import { setRegion } from '@veltra/onboarding/state/accountActions'
import { regionSelector } from '@veltra/onboarding/state/accountSelectors'
import { useDraft } from '../../personalData/hooks/useDraft'

/** The part of the country in which the user lives: by its id, or by its name where the exchange has none. */
export const useAddressRegion = (country: string) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { regions } = useRegions(country)
  const { draft, change } = useDraft()
  const chosen = useSelector(regionSelector)
  const known = useSelector((state: RootState) => profileRegionSelector(state, country))
  const id = [chosen, known].find(it => it && regions?.[it])
  const isMissing = !isRegionSkipped(country) && !id
  const found = draft.foundRegion?.country === country ? draft.foundRegion.name : undefined
  const name = id ? regions?.[id]?.name : found
  return {
    region: id ? Number(id) : (name ?? ''),
    /** Follows the country. */
    regionText: isMissing && regions ? t('ONBOARDING.REGION.PLACEHOLDER') : name,
    abbreviation: id ? regions?.[id]?.abbr : undefined,
    isMissing,
    /** Whether one is missing shows only then. */
    isLoading: isMissing && !regions,
    /** Takes it from an address that was found. */
    setRegionName: (newName = '') => {
      const [newId = ''] = Object.entries(regions ?? {}).find(([, region]) => region.name === newName) ?? []
      dispatch(setRegion(newId))
      change({ foundRegion: { country, name: newName } })
    },
  }
}
