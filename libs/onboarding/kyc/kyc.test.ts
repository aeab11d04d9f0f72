/*
 * Follows a questionnaire from the exchange's schema to the data sent back. flowOf converts a set
 * of properties into a flow, the first tests look at the fields that come out, and the last one
 * stores answers with storeAnswer and reads them back through getKycFlowSubmissionData. Several
 * tests share QUESTIONS, so a change there affects the expected fields, the hashes and the
 * submitted data alike.
 */
import { expect, it, vi } from 'vitest'
import type { KycFlowRecord } from '@veltra/api/operations/kyc'
import { errorReporting } from '@veltra/platform/errorReporting'
import { storeAnswer, type KycAnswer } from './answers'
import { convertKYCFlow } from './convertKYCFlow'
import { kycFieldsContainInput } from './fieldTypes'
import { getKycFlowSubmissionData } from './getKycFlowSubmissionData'

/**
 * The rest is spread last, so a test can replace any part of the record, even take away the schema
 * with next: undefined.
 */
const flowOf = (properties: object, rest: Partial<KycFlowRecord> = {}) =>
  convertKYCFlow({
    id: '1',
    name: 'post_t2',
    title: 'post_t2',
    type: 'onboarding',
    next: { data_schema: { properties } },
    ...rest,
  })

/**
 * The first choice under 'purpose' has no constant of its own, only a category with the constant
 * 3, and the test below expects its key to be '3'.
 */
const QUESTIONS = {
  occupation: {
    anyOf: [
      { type: 'string', title: 'a', const: 'A' },
      { type: 'string', title: 'b', minLength: 2 },
    ],
  },
  postal_code: { type: 'string' },
  address1: { type: 'string' },
  purpose: {
    oneOf: [
      {
        title: 'payments',
        properties: {
          category: { type: 'string', const: 3 },
          details: { type: 'string', minLength: 5 },
          goals: {
            items: {
              anyOf: [
                { title: 'x', const: 'X' },
                { title: 'y', minLength: 0 },
              ],
            },
          },
        },
      },
      { title: 'saving', const: 'saving' },
    ],
  },
  knowledge_assessment_uk: {
    type: 'object',
    properties: { score: { type: 'integer' }, is_last_attempt: { const: 'yes' } },
  },
  note: { type: 'object', description: 'see ui:widget:image', url: 'https://pictures.test/a.png' },
}

it('reads the questions of a schema, with the address first and all that opens under a choice', () => {
  const { fields, isLastAttempt } = flowOf(QUESTIONS)
  // Six properties give five fields, as the two address lines become one. An array has to match in
  // length too, so 'is_last_attempt' must not appear beside 'score'.
  expect(fields).toMatchObject([
    { key: 'address', type: 'address', components: [{ key: 'postal_code' }, { key: 'address1' }] },
    { type: 'selection', anyOf: [{ const: 'A' }, { type: 'text-input', required: true }] },
    {
      type: 'radio-group',
      radios: [
        {
          key: '3',
          properties: [
            { key: 'category', type: 'hidden', const: 3 },
            { type: 'text-input', parentKeys: ['purpose'] },
            { type: 'multiple-selection', anyOf: [{ const: 'X' }, { required: false }] },
          ],
        },
        { key: 'saving', const: 'saving', properties: undefined },
      ],
    },
    {
      type: 'multiple-component',
      components: [{ key: 'score', type: 'number-input', parentKeys: ['knowledge_assessment_uk'] }],
    },
    { type: 'image' },
  ])
  // Comes from the constant 'yes' inside the knowledge test, which is taken out of the fields.
  expect(isLastAttempt).toBe(true)
})

// Close pairs, where one detail changes the result: the same constant is hidden without a title
// but a text input with one, and a block stays a block though its title says 'address'.
it.each<[what: string, node: object, type: string]>([
  ['a constant with a title', { type: 'string', title: 'a', const: 'x' }, 'text-input'],
  ['a constant alone', { type: 'string', const: 'x' }, 'hidden'],
  ['an object with a constant', { type: 'object', const: 'x', properties: {} }, 'checkbox'],
  ['a number titled "ssn"', { type: 'integer', title: 'ssn' }, 'number-input'],
  [
    'an address that is a block',
    { title: 'address', description: 'ui:widget:titled-block', properties: {} },
    'titled-text',
  ],
])('takes %s for what it is', (_what, node, type) => {
  expect(flowOf({ key: node }).fields).toMatchObject([{ type }])
})

it.each([
  ['an option that the user completes', { title: 'other' }, true],
  ['nothing but fixed options', { title: 'a', const: 'A' }, false],
])('makes room for the keyboard beside %s: %j', (_what, option, isNeeded) => {
  // An option without a constant is one the user fills in, which takes a keyboard.
  const goals = { items: { anyOf: [option] } }
  expect(kycFieldsContainInput(flowOf({ goals }).fields)).toBe(isNeeded)
  // The same question inside a group, so the search has to go deeper than the top fields.
  expect(kycFieldsContainInput(flowOf({ group: { type: 'object', properties: { goals } } }).fields)).toBe(
    isNeeded,
  )
})

it('keeps a flow usable that asks something unknown, and reports it', () => {
  // Replaces the real report, so that the call is only counted.
  const report = vi.spyOn(errorReporting, 'captureException').mockReturnValue()
  // The unknown question becomes a text input with room for no characters, so the rest of the flow
  // can still be shown.
  expect(flowOf({ odd: { type: 'boolean' } }).fields).toMatchObject([{ type: 'text-input', maxLength: 0 }])
  expect(report).toHaveBeenCalledOnce()
  expect(flowOf({}, { next: undefined })).toMatchObject({ fields: [], isLastAttempt: false })
})

it('tells the versions of a flow apart', () => {
  expect(flowOf(QUESTIONS).hash).toBe(flowOf(QUESTIONS).hash)
  // The questions are equal here; the status alone has to change the hash.
  expect(flowOf(QUESTIONS, { status: 'pending' }).hash).not.toBe(flowOf(QUESTIONS).hash)
})

/**
 * Stores the answers one after another from an empty start. A choice should come before the
 * answers nested in it, as storing a different choice drops them.
 */
const answer = (...answers: KycAnswer[]) => answers.reduce((all, next) => storeAnswer(all, next), {})

it('sends what was answered within a choice with that choice, and empty text for what wasn’t answered', () => {
  const { fields } = flowOf(QUESTIONS)
  // The options are given as 1 before 0 on purpose: number-like keys are read in ascending order,
  // so 'X' comes before 'mine' in the result.
  const answers = answer(
    { type: 'radio', key: 'purpose', selectionIndex: 0 },
    { type: 'text-input', key: 'details', parentKeys: ['purpose'], const: 'My rent', label: 'My rent' },
    { type: 'multiple-selection', key: 'goals', parentKeys: ['purpose'], answers: { 1: 'mine', 0: 'X' } },
    { type: 'number-input', key: 'score', parentKeys: ['knowledge_assessment_uk'], const: 0, label: '0' },
    { type: 'address', key: 'address', answers: { address1: ' Elm 1 ', city: '' } },
  )
  // The spaces around 'Elm 1' are gone, the score 0 isn't mistaken for a missing answer, and
  // category 3 is sent though nobody answered it, since it comes from the field itself.
  expect(getKycFlowSubmissionData(fields, answers)).toEqual({
    address1: 'Elm 1',
    address2: '',
    city: '',
    postal_code: '',
    occupation: '',
    purpose: { category: 3, details: 'My rent', goals: ['X', 'mine'] },
    knowledge_assessment_uk: { score: 0 },
    note: '',
  })
  const changed = storeAnswer(answers, { type: 'radio', key: 'purpose', selectionIndex: 1 })
  // The second option has a constant, so plain text takes the place of the object that the first
  // one gave.
  expect(getKycFlowSubmissionData(fields, changed)).toMatchObject({ purpose: 'saving' })
  expect(changed.purpose?.nested).toBeUndefined()
})
