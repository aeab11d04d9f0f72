import { useSelector } from 'react-redux'
import * as actions from './actions'
import { marginEligibilityDeclarationSelector } from './selectors'
import { useSubmission } from './useSubmission'

const DECLARATION = {
  send: actions.submitMarginEligibilityDeclaration,
  clear: () => [
    actions.setMarginElibilityDeclarationError(),
    actions.resetMarginElibilityDeclarationSuccess(),
  ],
}

/** Declares whether the user may trade on margin, by the sentence that they have typed. */
export const useSubmitMarginEligibilityDeclaration = () => {
  const outcome = useSelector(marginEligibilityDeclarationSelector)
  return { ...useSubmission({ ...DECLARATION, outcome }), isLoading: outcome.isLoading }
}
