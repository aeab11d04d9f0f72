import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { verificationDocumentsSelector } from '@veltra/onboarding/state/documentSelectors'
import { getDocuments } from '@veltra/onboarding/state/verificationActions'

/** What the exchange asks for and has. It is loaded where nobody has done so: only it tells which documents have a back. */
export const useDocuments = () => {
  const dispatch = useDispatch()
  const documents = useSelector(verificationDocumentsSelector)
  const isMissing = !documents
  useEffect(() => {
    if (isMissing) dispatch(getDocuments())
  }, [isMissing, dispatch])
  return documents
}
