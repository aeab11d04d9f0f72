import { answerOf, type KycAnswer, type KycAnswers } from '@veltra/onboarding/kyc/answers'
import type { KycField, KycFieldOf, KycOption } from '@veltra/onboarding/kyc/fields'
import type { KycFlow } from '@veltra/onboarding/kyc/flow'
import { isUKFinPromAssessmentFlow } from '@veltra/onboarding/kyc/flowKinds'
import type { KycFieldModel, KycFieldModelOf, KycOptionModel } from '@veltra/onboarding/kyc/screen'
import {
  getNumberValidationError,
  getTextValidationError,
  isAddressFieldsValid,
  isSSNTextValid,
} from './validation'

type Named = Pick<KycFlow, 'name' | 'title'>

/** An option that the user completes by a text is no answer without it, unless the text is optional. */
const withText = (option: KycOption, text: string | undefined): KycOptionModel => {
  if ('const' in option || text === undefined) return option
  const { minLength = 0, pattern, required } = option
  const isMissing = !text && !required
  const error = isMissing ? undefined : getTextValidationError(text, Math.max(1, minLength), pattern)
  return { ...option, label: text, error, valid: !error }
}

const isValid = (option: KycOptionModel) => 'const' in option || option.valid !== false

const readSelection = (
  field: KycFieldOf<'selection'>,
  answer: KycAnswer | undefined,
): KycFieldModelOf<'selection'> => {
  const { selectionIndex, const: text } = answerOf(answer, 'selection') ?? {}
  const anyOf = field.anyOf.map((option, index) =>
    index === selectionIndex ? withText(option, String(text ?? '')) : option,
  )
  const chosen = anyOf[selectionIndex ?? -1]
  return { ...field, anyOf, selectionIndex, answer: chosen?.title ?? '', valid: !!chosen && isValid(chosen) }
}

const readMultipleSelection = (
  field: KycFieldOf<'multiple-selection'>,
  answer: KycAnswer | undefined,
): KycFieldModelOf<'multiple-selection'> => {
  const { answers = {} } = answerOf(answer, 'multiple-selection') ?? {}
  const anyOf = field.anyOf.map((option, index) =>
    index in answers ? withText(option, String(answers[index])) : option,
  )
  const isAnswered = Object.keys(answers).length > 0
  return { ...field, anyOf, answers, valid: isAnswered && anyOf.every(isValid) }
}

/** The questions that the choice opens follow the group. */
const readRadioGroup = (
  field: KycFieldOf<'radio-group'>,
  flow: Named,
  answer: KycAnswer | undefined,
): KycFieldModel[] => {
  const { selectionIndex } = answerOf(answer, 'radio') ?? {}
  const radios = field.radios.map((radio, index) => ({ ...radio, selected: index === selectionIndex }))
  const chosen = radios.find(({ selected }) => selected)
  return [{ ...field, radios, valid: !!chosen }, ...transformFields(chosen?.properties, flow, answer?.nested)]
}

const areValid = (components: readonly KycFieldModel[]) =>
  components.every(component => !('valid' in component) || component.valid)

const readComponents = (
  field: KycFieldOf<'multiple-component'>,
  flow: Named,
  answer: KycAnswer | undefined,
): KycFieldModel[] => {
  const components = transformFields(field.components, flow, answer?.nested)
  // Each question of the test gets a page of its own.
  if (isUKFinPromAssessmentFlow(flow.name, flow.title)) return components
  return [{ ...field, required: true, components, valid: areValid(components) }]
}

/** What there is to show of a field, with what the user has answered so far. */
export const transformFieldModel = (given: KycField, flow: Named, answer?: KycAnswer): KycFieldModel[] => {
  // Many texts are found by the title, which the exchange may leave out.
  const field = { ...given, title: given.title || given.key }
  switch (field.type) {
    case 'hidden':
      return []
    case 'selection':
      return [readSelection(field, answer)]
    case 'multiple-selection':
      return [readMultipleSelection(field, answer)]
    case 'radio-group':
      return readRadioGroup(field, flow, answer)
    case 'multiple-component':
      return readComponents(field, flow, answer)
    case 'text-input': {
      const { label } = answerOf(answer, 'text-input') ?? {}
      const isMissing = !label && !field.required
      const error = isMissing ? undefined : getTextValidationError(label, field.minLength, field.pattern)
      return [{ ...field, label, error, valid: !error }]
    }
    case 'number-input': {
      const { label } = answerOf(answer, 'number-input') ?? {}
      const error = getNumberValidationError(field.title, label, field.maximum, field.minimum)
      return [{ ...field, label, error, valid: !error }]
    }
    case 'ssn': {
      const { label } = answerOf(answer, 'ssn') ?? {}
      return [{ ...field, label, valid: isSSNTextValid(field.maxLength, label, field.pattern) }]
    }
    case 'address': {
      const { answers } = answerOf(answer, 'address') ?? {}
      return [{ ...field, answers, valid: isAddressFieldsValid(field, answers) }]
    }
    case 'checkbox': {
      const checked = !!answerOf(answer, 'checkbox')?.const
      return [{ ...field, checked, valid: checked }]
    }
    case 'titled-text': {
      const components = transformFields(field.components, flow, answer?.nested)
      // Most blocks only explain.
      const required = components.some(component => component.required)
      return [{ ...field, required, components, valid: areValid(components) }]
    }
    default:
      return [field]
  }
}

export const transformFields = (
  fields: readonly KycField[] = [],
  flow: Named,
  answers: KycAnswers = {},
): KycFieldModel[] => fields.flatMap(field => transformFieldModel(field, flow, answers[field.key]))
