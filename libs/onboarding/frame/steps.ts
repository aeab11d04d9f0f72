import type { ProgressSection } from './sections'

/** The number of each step by the key of its texts. Those with the same number take each other's place. */
export type StepTable = Readonly<Record<string, number>>

export interface StepInsertion {
  step: string
  comparatorStep: string
  /** "neutral" makes the step another form of the one that it is compared with. */
  direction: 'before' | 'after' | 'neutral'
  applicable: boolean
}

export const BASE_ACCOUNT_CREATION_STEPS: StepTable = {
  'ONBOARDING.EMAIL': 1,
  'ONBOARDING.USERNAME': 2,
  'ONBOARDING.PASSWORD': 3,
  'ONBOARDING.COUNTRY': 4,
  'ONBOARDING.REGION': 4,
}

export const BASE_ACCOUNT_VERIFICATION_STEPS: StepTable = {
  'ONBOARDING.PHONE_NUMBER': 1,
  'ONBOARDING.NAME': 2,
  'ONBOARDING.DATE_OF_BIRTH': 3,
  'ONBOARDING.ADDRESS': 4,
  'ONBOARDING.EDIT_COUNTRY': 4,
  'ONBOARDING.EDIT_REGION': 4,
  'ONBOARDING.SELECT_ID_TYPE': 5,
}

const BASE_STEPS: Readonly<Partial<Record<ProgressSection, StepTable>>> = {
  CREATE_ACCOUNT: BASE_ACCOUNT_CREATION_STEPS,
  VERIFICATION_TIER_2: BASE_ACCOUNT_VERIFICATION_STEPS,
  VERIFICATION_TIER_3: BASE_ACCOUNT_VERIFICATION_STEPS,
}

export const getSectionBaseSteps = (section?: ProgressSection) => section && BASE_STEPS[section]

export const insert = (
  step: string,
  direction: StepInsertion['direction'],
  comparatorStep: string,
  applicable: boolean,
): StepInsertion => ({ step, direction, comparatorStep, applicable })

/** Gives a step its place among the others, which make room for it. */
export const mergeStep = (
  steps: StepTable,
  { step, comparatorStep, direction, applicable }: StepInsertion,
): StepTable => {
  const comparator = steps[comparatorStep]
  if (!comparator || !applicable) return steps
  const place = direction === 'after' ? comparator + 1 : comparator
  const makeRoom = ([key, number]: [string, number]) => [
    key,
    direction !== 'neutral' && number >= place ? number + 1 : number,
  ]
  return { ...Object.fromEntries(Object.entries(steps).map(makeRoom)), [step]: place }
}

export const mergeSteps = (steps: StepTable, insertions: readonly StepInsertion[]) =>
  insertions.reduce(mergeStep, steps)
