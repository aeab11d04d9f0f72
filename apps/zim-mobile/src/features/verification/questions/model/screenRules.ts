import type { KycField } from '@veltra/onboarding/kyc/fields'
import { isTextInputType } from '@veltra/onboarding/kyc/fieldTypes'
import type { KycFieldModel } from '@veltra/onboarding/kyc/screen'

const LEADS_ON: readonly KycField['type'][] = [
  'multiple-selection',
  'ssn',
  'text-input',
  'number-input',
  'button',
  'address',
  'multiple-component',
  'radio-group',
]

/** Without the button, a choice leads on by itself. */
export const showNextButton = (fields: readonly (KycField | KycFieldModel)[]) =>
  fields.some(
    field =>
      LEADS_ON.includes(field.type) || (field.type === 'selection' && field.anyOf.some(isTextInputType)),
  )

const isAnswerValid = (field: KycFieldModel, hasNextButton: boolean) => {
  switch (field.type) {
    case 'selection':
      // The choice that leads on by itself isn't in the answers yet.
      return field.valid || !hasNextButton
    case 'multiple-selection':
    case 'text-input':
    case 'number-input':
    case 'ssn':
    case 'address':
    case 'multiple-component':
      return field.valid
    default:
      return true
  }
}

/** Whether a press of the button may leave the page. If not, the fields say why. */
export const canNavigateNext = (fields: readonly KycFieldModel[], hasNextButton: boolean) =>
  fields.every(field => !field.required || isAnswerValid(field, hasNextButton))

/** What an input has no words for keeps the button disabled. */
const isAnswerMissing = (field: KycFieldModel) => {
  switch (field.type) {
    case 'selection':
      return field.selectionIndex === undefined
    case 'multiple-selection':
      return Object.keys(field.answers ?? {}).length === 0
    case 'ssn':
    case 'address':
    case 'radio-group':
    case 'multiple-component':
      return !field.valid
    default:
      return false
  }
}

export const shouldDisableNextButton = (fields: readonly KycFieldModel[]) =>
  fields.some(field => field.required && isAnswerMissing(field))
