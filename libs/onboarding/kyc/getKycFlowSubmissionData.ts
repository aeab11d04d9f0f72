/*
 * Turns fields and the answers to them into the plain object that is submitted. The exported
 * function and readAnswer call each other: for choices, groups and blocks the walk goes on with
 * the inner fields and the nested answers, so the result follows the shape of the fields.
 */
import { answerOf, type AddressLine, type KycAnswer, type KycAnswers } from './answers'
import type { KycField, KycFieldOf } from './fields'

type Data = Record<string, unknown>

const ADDRESS_LINES: readonly AddressLine[] = ['address1', 'address2', 'city', 'postal_code']

/**
 * A fixed value wins over inner fields. Without a choice the index is -1, no radio is found, and
 * the result is an empty object rather than empty text.
 */
const readChoice = ({ radios }: KycFieldOf<'radio-group'>, answer: KycAnswer | undefined) => {
  const radio = radios[answerOf(answer, 'radio')?.selectionIndex ?? -1]
  return radio?.const ?? getKycFlowSubmissionData(radio?.properties, answer?.nested)
}

const isQuestion = ({ type }: KycField) => type !== 'image' && type !== 'button'

/**
 * All four lines are present even when unanswered, and they join the other keys directly instead
 * of sitting under the field's own.
 */
const readAddress = (answer: KycAnswer | undefined) => {
  const lines = answerOf(answer, 'address')?.answers
  return Object.fromEntries(ADDRESS_LINES.map(line => [line, lines?.[line]?.trim() ?? '']))
}

const readAnswer = (field: KycField, answer: KycAnswer | undefined): unknown => {
  switch (field.type) {
    case 'hidden':
      return field.const
    case 'radio-group':
      return readChoice(field, answer)
    case 'multiple-component':
      return getKycFlowSubmissionData(field.components, answer?.nested)
    case 'titled-text':
      // Most blocks only explain.
      return field.components.some(isQuestion)
        ? getKycFlowSubmissionData(field.components.filter(isQuestion), answer?.nested)
        : undefined
    case 'multiple-selection':
      // Their numbers keep the options in order.
      return Object.values(answerOf(answer, 'multiple-selection')?.answers ?? {})
    default:
      return answer && 'const' in answer ? answer.const : undefined
  }
}

/** What the exchange gets of the answers: by the key of each field, and empty text where an answer is missing. */
export const getKycFlowSubmissionData = (fields: readonly KycField[] = [], answers: KycAnswers = {}): Data =>
  Object.assign(
    {},
    ...fields.map(field =>
      field.type === 'address'
        ? readAddress(answers[field.key])
        : { [field.key]: readAnswer(field, answers[field.key]) ?? '' },
    ),
  )
