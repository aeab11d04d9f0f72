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
    case 'titled-text':
      return field.valid
    default:
      return true
  }
}

/** Whether a press of the button may leave the page. If not, the fields say why. */
export const canNavigateNext = (fields: readonly KycFieldModel[], hasNextButton: boolean) =>
  fields.every(field => !field.required || isAnswerValid(field, hasNextButton))

/** Keeps the button disabled. What is merely wrong doesn't: the fields say it once the button is pressed. */
const isAnswerMissing = (field: KycFieldModel): boolean => {
  switch (field.type) {
    case 'selection':
      return field.selectionIndex === undefined
    case 'multiple-selection':
      return Object.keys(field.answers ?? {}).length === 0
    case 'ssn':
    case 'address':
    case 'radio-group':
      return !field.valid
    case 'multiple-component':
    case 'titled-text':
      return (
        shouldDisableNextButton(field.components) ||
        field.components.some(component => component.type === 'checkbox' && !component.checked)
      )
    default:
      return false
  }
}

export const shouldDisableNextButton = (fields: readonly KycFieldModel[]): boolean =>
  fields.some(field => field.required && isAnswerMissing(field))
