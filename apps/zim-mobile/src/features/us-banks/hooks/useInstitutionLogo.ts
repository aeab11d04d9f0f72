import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { loadPlaidInstitutionLogos } from '@veltra/funding/plaidUS/actions'
import { logoByInstitutionIdSelector } from '@veltra/funding/plaidUS/selectors'

/** In Base64; asks for it when nobody has done so yet. */
export const useInstitutionLogo = (institutionId = '') => {
  const dispatch = useDispatch()
  const logo = useParameterizedSelector(logoByInstitutionIdSelector, { institutionId })
  const isUnknown = institutionId !== '' && logo === undefined
  useEffect(() => {
    if (isUnknown) dispatch(loadPlaidInstitutionLogos([institutionId]))
  }, [dispatch, isUnknown, institutionId])
  return logo ?? undefined
}
