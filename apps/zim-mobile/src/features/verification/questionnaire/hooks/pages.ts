import type { KycFlow } from '@veltra/onboarding/kyc/flow'
import * as kinds from '@veltra/onboarding/kyc/flowKinds'
import type { KycFieldModel, KycScreen } from '@veltra/onboarding/kyc/screen'

/** How far the user has come, also with what comes before and after the questions. */
export const getProgress = (flow: KycFlow, pageCount: number, index: number) => {
  const { name, title, type, fields } = flow
  const current = index + (kinds.isQENAddressCollectionFlow(title, fields) ? 2 : 1)
  if (kinds.isQENSsnOccupationFlow(name, title)) return { current, total: 6 }
  if (kinds.isUKFinPromCategoryFlow(name, title)) return { current, total: 3 }
  return { current, total: pageCount + (kinds.isVKICFlow(name, title, type) ? 2 : 1) }
}

/** Also pages without anything to choose or to type need a way on. */
export const hasNextButton = ({ showNextButton, fields }: KycScreen) =>
  showNextButton || fields.every(({ type }) => type !== 'selection')

const isEmpty = (field: KycFieldModel): boolean => {
  switch (field.type) {
    case 'selection':
    case 'radio-group':
      return !field.valid
    case 'multiple-selection':
      return Object.keys(field.answers ?? {}).length === 0
    case 'text-input':
    case 'number-input':
    case 'ssn':
      return !field.label
    case 'address':
      return !field.answers
    case 'multiple-component':
    case 'titled-text':
      return field.components.some(isEmpty)
    default:
      return false
  }
}

/** The questions that stand under the same choice, and that choice itself. */
const getFamily = ({ fields: [field] }: KycScreen) => (field ? [field.key, ...(field.parentKeys ?? [])] : [])

const isOfFamily = ({ fields: [field] }: KycScreen, family: readonly string[]) =>
  !!field?.parentKeys?.some(key => family.includes(key))

const isUnfinished = ({ canNavigateNext, shouldDisableNextButton }: KycScreen) =>
  !canNavigateNext || shouldDisableNextButton

/** The first page that has to be answered before the answers may be sent; -1 when there is none. */
export const findUnfinished = (screens: readonly KycScreen[]) => screens.findIndex(isUnfinished)

/** A changed answer may have opened questions that nobody has seen yet. */
const findOpened = (screens: readonly KycScreen[], index: number) => {
  const page = screens[index]
  const family = page ? getFamily(page) : []
  const isNew = (other: KycScreen) => isOfFamily(other, family) && other.fields.some(isEmpty)
  return screens.findIndex((other, place) => place > index && (isUnfinished(other) || isNew(other)))
}

export type NextStep =
  | 'stay'
  /** Shows which kind of investor the answer makes of the user. */
  | 'confirm'
  | 'submit'
  | 'review'
  | { readonly screenIndex: number; readonly editAnswerMode: boolean }

interface Place {
  screenIndex: number
  /** The user came to change this one answer. */
  editAnswerMode: boolean
}

/** Where the button of a page leads. */
export const getNextStep = (
  { name, title }: Pick<KycFlow, 'name' | 'title'>,
  screens: readonly KycScreen[],
  { screenIndex, editAnswerMode }: Place,
): NextStep => {
  if (!screens[screenIndex]?.canNavigateNext) return 'stay'
  const isLast = screenIndex === screens.length - 1
  if (isLast && kinds.isUKFinPromCategoryFlow(name, title)) return 'confirm'
  if (isLast && title !== 'post_t2') return 'submit'
  const opened = editAnswerMode ? findOpened(screens, screenIndex) : -1
  if (opened >= 0) return { screenIndex: opened, editAnswerMode: true }
  if (editAnswerMode || isLast) return 'review'
  return { screenIndex: screenIndex + 1, editAnswerMode: false }
}
