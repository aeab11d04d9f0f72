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
  const { t, i18n } = useTranslation()
  const dispatch = useDispatch()
  const { regions } = useRegions(country)
  const { draft, change } = useDraft()
  const chosen = useSelector(regionSelector)
  const known = useSelector((state: RootState) => profileRegionSelector(state, country))
  const found = draft.foundRegion?.country === country ? draft.foundRegion.name : undefined
  // An address that was found may lie elsewhere than the last one. Some don't name their region.
  const id = [chosen, found ? undefined : known].find(it => it && regions?.[it])
  const isMissing = !isRegionSkipped(country) && !id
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
      // "Québec" is the exchange's "Quebec".
      const { compare } = new Intl.Collator(i18n.language, { sensitivity: 'base' })
      const isSame = ([, region]: [string, { name: string }]) => compare(region.name, newName) === 0
      const [newId = ''] = Object.entries(regions ?? {}).find(isSame) ?? []
      dispatch(setRegion(newId))
      change({ foundRegion: { country, name: newName } })
    },
  }
}
