import { useSelector } from 'react-redux'
import type { RootState, Selector } from '@veltra/framework/state'
import { accountCreationNotificationStatusSelector } from '@veltra/notifications/permission/selectors'
import { requiredDocumentsSelector } from '../state/documentSelectors'
import { isOnboardingNotificationOptInScreenEnabledSelector } from '../state/flagSelectors'
import { tierTableSelector } from '../state/tierTableSelectors'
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
    const tier2 = tierTableSelector(state)[1]
    return !tier2 || !!tier2.requirements?.fields?.includes(field)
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

/**
 * Of two steps after the same one, the later stands nearer to it. Who is asked for something has that step, whatever the
 * requirements say: they may still be those of the country that the user moves from.
 */
const useVerificationInsertions = (screen: string) => {
  const add = (step: string, comparator: string, isRequired: boolean) =>
    insert(step, 'after', comparator, isRequired || screen === step)
  return [
    add('ONBOARDING.OCCUPATION', ADDRESS, useSelector(requiresOccupation)),
    add('ONBOARDING.SSN', ADDRESS, useSelector(requiresSSN)),
    add(FACE_PHOTO, ID_TYPE, useSelector(requiresFace)),
    add(RESIDENCE, ID_TYPE, useSelector(requiresResidence)),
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
