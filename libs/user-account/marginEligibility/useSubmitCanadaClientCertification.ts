import { useSelector } from 'react-redux'
import { createLoadingSelector } from '@veltra/framework/loading'
import * as actions from './actions'
import { canadaClientCertificationSelector } from './selectors'
import { useSubmission } from './useSubmission'

const CERTIFICATION = {
  send: actions.submitCanadaClientCertification,
  clear: () => [actions.setCanadaClientCertificationError(), actions.resetCanadaClientCertificationSuccess()],
}
const isLoadingSelector = createLoadingSelector(actions.submitCanadaClientCertification)

/** Certifies what kind of investor a Canadian is. Offer no other choice while one is being sent. */
export const useSubmitCanadaClientCertification = () => {
  const outcome = useSelector(canadaClientCertificationSelector)
  return { ...useSubmission({ ...CERTIFICATION, outcome }), isLoading: useSelector(isLoadingSelector) }
}
