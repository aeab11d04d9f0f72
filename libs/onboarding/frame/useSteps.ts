import { useSelector } from 'react-redux'
import type { RootState, Selector } from '@veltra/framework/state'
import { accountCreationNotificationStatusSelector } from '@veltra/notifications/permission/selectors'
import { requiredDocumentsSelector } from '../state/documentSelectors'
import { isOnboardingNotificationOptInScreenEnabledSelector } from '../state/flagSelectors'
import { tier2RequirementsSelector } from '../state/tierTableSelectors'
import type { ProgressSection } from './sections'
import { getSectionBaseSteps, insert, mergeSteps } from './steps'

/** Whoever hasn't allowed notifications yet is asked for it on the way to an account. */
export const isNotificationOptInWantedSelector: Selector<boolean> = state =>
  isOnboardingNotificationOptInScreenEnabledSelector(state) &&
  accountCreationNotificationStatusSelector(state) !== 'ALLOWED'

/** Until the exchange has told, the way may be the longer one. */
const requiresField =
  (field: string): Selector<boolean> =>
  state => {
    const requirements = tier2RequirementsSelector(state)
    return !requirements || !!requirements.fields?.includes(field)
  }
const requiresSSN = requiresField('ssn')
const requiresOccupation = requiresField('occupation')

const requiresDocument =
  (code: string): Selector<boolean> =>
  (state: RootState) =>
    !!requiredDocumentsSelector(state)?.[3]?.some(document => document.code === code)
const requiresFace = requiresDocument('IDVerification')
const requiresResidence = requiresDocument('Residence')

interface Place {
  /** The key under which the texts of the screen lie. */
  intlPrefix: string
  section?: ProgressSection
}

const ADDRESS = 'ONBOARDING.ADDRESS'
const ID_TYPE = 'ONBOARDING.SELECT_ID_TYPE'
const FACE_PHOTO = 'ONBOARDING.FACE_PHOTO'
const RESIDENCE = 'ONBOARDING.SELECT_PROOF_OF_RESIDENCE_TYPE'

/** Of two steps after the same one, the later stands nearer to it. */
const useVerificationInsertions = (screen: string) => {
  return [
    insert('ONBOARDING.OCCUPATION', 'after', ADDRESS, useSelector(requiresOccupation)),
    insert('ONBOARDING.SSN', 'after', ADDRESS, useSelector(requiresSSN)),
    // Whoever is asked for a document has that step, whatever the list of documents says.
    insert(FACE_PHOTO, 'after', ID_TYPE, useSelector(requiresFace) || screen === FACE_PHOTO),
    insert(RESIDENCE, 'after', ID_TYPE, useSelector(requiresResidence) || screen === RESIDENCE),
  ]
}

const useCreationInsertions = () => [
  insert(
    'ONBOARDING.NOTIFICATION_OPT_IN',
    'after',
    'ONBOARDING.PASSWORD',
    useSelector(isNotificationOptInWantedSelector),
  ),
]

/** Tells which step of its road a screen is, and how many there are. */
export const useSteps = ({ intlPrefix, section }: Place) => {
  const ofVerification = useVerificationInsertions(intlPrefix)
  const ofCreation = useCreationInsertions()
  const baseSteps = getSectionBaseSteps(section)
  if (!baseSteps) return {}
  const steps = mergeSteps(baseSteps, section === 'CREATE_ACCOUNT' ? ofCreation : ofVerification)
  return { steps, currentStepNumber: steps[intlPrefix], totalStepsCount: Math.max(...Object.values(steps)) }
}
