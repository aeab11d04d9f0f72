import { beforeAll, expect, it, vi } from 'vitest'
import type { KycFlowRecord } from '@veltra/api/operations/kyc'
import { storeAnswer, type KycAnswer, type KycAnswers } from '@veltra/onboarding/kyc/answers'
import { convertKYCFlow } from '@veltra/onboarding/kyc/convertKYCFlow'
import { errorReporting } from '@veltra/platform/errorReporting'
import { setUpApp } from '../../../../testing'
import { flowToScreens } from './flowToScreens'
import { flowFieldTranslationKey, flowNameTranslationKey, flowOptionTranslationKey } from './translationKeys'
import {
  getNumberValidationError,
  getTextValidationError,
  isAddressFieldsValid,
  isSSNTextValid,
} from './validation'

beforeAll(() => void setUpApp())

const FORM = 'ONBOARDING.KYC_FLOW.FLOW.FORM'

it('finds texts by the keys and titles of the exchange', () => {
  expect([
    flowFieldTranslationKey('a:b'),
    flowFieldTranslationKey('address', 'SUBHEADING'),
    flowOptionTranslationKey('x:y:z'),
    flowOptionTranslationKey('x'),
    flowNameTranslationKey('terms_of_service', 'HEADER'),
  ]).toEqual([
    `${FORM}.A.B.LABEL`,
    `${FORM}.ADDRESS.SUBHEADING`,
    `${FORM}.X.Y.Z`,
    `${FORM}.X.`,
    'ONBOARDING.KYC_FLOW.FLOW.TERMS_OF_SERVICE.HEADER',
  ])
})

it.each<[text: string | undefined, minLength?: number, pattern?: string, error?: string]>([
  ['ab', 3, undefined, 'Enter 3 characters or more.'],
  [undefined, 3, undefined, 'Enter 3 characters or more.'],
  ['', 1, undefined, 'Write something here.'],
  ['12a', 0, '^\\d+$', '^\\d+$'],
  ['a1b', 0, '\\d', undefined],
  [undefined, undefined, '\\d', '\\d'],
  [undefined, 0, undefined, undefined],
])(
  'says what is wrong with the text %j of %j letters by the pattern %j',
  (text, minLength, pattern, error) => {
    expect(getTextValidationError(text, minLength, pattern)).toBe(error)
  },
)

it('lets everybody pass by a pattern that is none, and reports it once', () => {
  const report = vi.spyOn(errorReporting, 'captureException').mockReturnValue()
  expect(['a', 'ab'].map(text => getTextValidationError(text, 1, '['))).toEqual([undefined, undefined])
  expect(report).toHaveBeenCalledOnce()
})

it.each<[value: string | undefined, maximum?: number, minimum?: number, error?: string]>([
  ['150', 100, undefined, 'Enter a number up to 100.'],
  [undefined, 100, undefined, 'Enter a number up to 100.'],
  ['17', undefined, 18, 'Enter 18 or more.'],
  ['', undefined, 18, 'Enter 18 or more.'],
  ['50', 100, 18, undefined],
  ['150', 0, undefined, undefined],
])('says what is wrong with the number %j up to %j from %j', (value, maximum, minimum, error) => {
  expect(getNumberValidationError('expected_monthly_deposits', value, maximum, minimum)).toBe(error)
})

it.each([
  ['123-45-678x', true],
  ['123456789', true],
  ['12345678', false],
  [undefined, false],
])('takes the social security number %j: %j', (text, isValid) => {
  expect(isSSNTextValid(11, text, '^\\d{9}$')).toBe(isValid)
})

const flowOf = (properties: object, record: Partial<KycFlowRecord> = {}) =>
  convertKYCFlow({
    id: '1',
    name: 'post_t2',
    title: 'post_t2',
    type: 'onboarding',
    next: { data_schema: { properties } },
    ...record,
  })

const ADDRESS = flowOf({
  address1: { type: 'string' },
  address2: { type: 'string', minLength: 0 },
  city: { type: 'string', minLength: 2 },
  postal_code: { type: 'string', pattern: '^\\d{5}$' },
}).fields[0]

it.each([
  [{ address1: 'Elm 1', city: 'Ulm', postal_code: '10115' }, true],
  [{ address1: 'Elm 1', city: 'Ulm', postal_code: '10115 ' }, true],
  [{ address1: 'Elm 1', city: 'Ulm', postal_code: '1011' }, false],
  [{ address1: '   ', city: 'Ulm', postal_code: '10115' }, false],
  [{ address1: 'Elm 1', city: 'U', postal_code: '10115' }, false],
  [{ city: 'Ulm', postal_code: '10115' }, false],
  [undefined, false],
])('takes the address %j: %j', (lines, isValid) => {
  expect(isAddressFieldsValid(ADDRESS as never, lines)).toBe(isValid)
})

const answer = (...answers: KycAnswer[]) =>
  answers.reduce<KycAnswers>((all, next) => storeAnswer(all, next), {})
const text = (key: string, label: string, ...parentKeys: string[]): KycAnswer => ({
  type: 'text-input',
  key,
  const: label,
  label,
  parentKeys,
})
const constant = (title: string) => ({ type: 'string', title, const: title })
const free = (title: string) => ({ type: 'string', title })

/** A choice that opens one of each kind whose answer stands within it. */
const PURPOSE = {
  purpose: {
    oneOf: [
      constant('saving'),
      {
        title: 'payments',
        properties: {
          category: { type: 'string', const: 'payments' },
          receiver: { anyOf: [constant('person'), free('other')] },
          goals: { items: { anyOf: [constant('rent'), free('other')] } },
          is_true: { type: 'object', const: 'yes' },
          ssn: { type: 'string', title: 'ssn' },
        },
      },
    ],
  },
  remarks: { type: 'string', minLength: 2 },
}

const keysOf = (answers: KycAnswers) =>
  flowToScreens(flowOf(PURPOSE), answers).map(({ fields }) => fields[0]?.key)
const CHOICE: KycAnswer = { type: 'radio', key: 'purpose', selectionIndex: 1 }

it('opens pages with a choice, and drops them with another', () => {
  expect(keysOf({})).toEqual(['purpose', 'remarks'])
  expect(keysOf(answer(CHOICE))).toEqual(['purpose', 'receiver', 'goals', 'is_true', 'ssn', 'remarks'])
  expect(keysOf(answer(CHOICE, { ...CHOICE, selectionIndex: 0 } as KycAnswer))).toEqual([
    'purpose',
    'remarks',
  ])
})

it('lets nobody leave a page below a choice until it is answered', () => {
  const parentKeys = ['purpose']
  const read = (answers: KycAnswers) =>
    flowToScreens(flowOf(PURPOSE), answers)
      .slice(0, 5)
      .map(({ canNavigateNext, shouldDisableNextButton }) => canNavigateNext && !shouldDisableNextButton)
  expect(read(answer(CHOICE))).toEqual([true, false, false, true, false])
  const answers = answer(
    CHOICE,
    { type: 'selection', key: 'receiver', parentKeys, selectionIndex: 0, const: 'person' },
    { type: 'multiple-selection', key: 'goals', parentKeys, answers: { 0: 'rent' } },
    { type: 'checkbox', key: 'is_true', parentKeys, const: 'yes' },
    { type: 'ssn', key: 'ssn', parentKeys, const: '123-45-6789', label: '123-45-6789' },
  )
  expect(read(answers)).toEqual([true, true, true, true, true])
})

it.each<[what: string, answer: KycAnswer, canGoOn: boolean]>([
  ['a choice', { type: 'selection', key: 'one', selectionIndex: 0, const: 'a' }, true],
  ['a choice without its text', { type: 'selection', key: 'one', selectionIndex: 1 }, false],
  ['a choice with its text', { type: 'selection', key: 'one', selectionIndex: 1, const: 'me' }, true],
  ['several', { type: 'multiple-selection', key: 'many', answers: { 0: 'a' } }, true],
  [
    'several, one without its text',
    { type: 'multiple-selection', key: 'many', answers: { 0: 'a', 1: '' } },
    false,
  ],
  ['one whose text may be left out', { type: 'selection', key: 'one', selectionIndex: 2, const: '' }, true],
  ['several with their text', { type: 'multiple-selection', key: 'many', answers: { 1: 'me' } }, true],
  ['what belongs to another kind of field', text('many', 'me'), false],
])('takes %s for an answer: %j', (_what, given, canGoOn) => {
  const anyOf = [constant('a'), free('b'), { ...free('c'), minLength: 0 }]
  const screens = flowToScreens(flowOf({ one: { anyOf }, many: { items: { anyOf } } }), answer(given))
  expect(screens.find(({ fields }) => fields[0]?.key === given.key)?.canNavigateNext).toBe(canGoOn)
})

const GROUP = {
  group: {
    type: 'object',
    properties: {
      name: { type: 'string', minLength: 2 },
      nickname: { type: 'string', minLength: 0, pattern: '^[a-z]+$' },
      yes: { type: 'object', const: 'y' },
    },
  },
}

it('keeps a group on one page, which is done once all of it is', () => {
  const read = (...answers: KycAnswer[]) => flowToScreens(flowOf(GROUP), answer(...answers))
  const name = text('name', 'Bo', 'group')
  const yes: KycAnswer = { type: 'checkbox', key: 'yes', const: 'y', parentKeys: ['group'] }
  expect(read(name)).toMatchObject([{ shouldDisableNextButton: true, canNavigateNext: false }])
  // A press shows what is wrong with the name.
  expect(read(yes)).toMatchObject([{ shouldDisableNextButton: false, canNavigateNext: false }])
  expect(read(name, yes)).toMatchObject([{ shouldDisableNextButton: false, canNavigateNext: true }])
})

it('names the pages by the version of the flow and their place', () => {
  const flow = flowOf({
    a: { type: 'string' },
    b: { type: 'string', const: 'hidden' },
    c: { type: 'string' },
  })
  const nameOf = (index: number) => `kyc-flow-screen:${flow.hash}-${index}`
  expect(flowToScreens(flow)).toMatchObject([
    { screenName: nameOf(0), nextScreenName: nameOf(1), showNextButton: true, showProgressBar: true },
    { screenName: nameOf(1), nextScreenName: nameOf(2) },
  ])
  expect(flowToScreens(flowOf({}))).toEqual([])
})

it('puts terms on one page', () => {
  const flow = flowOf(
    { a: { type: 'object', const: 'y' }, b: { type: 'object', const: 'y' } },
    { name: 'terms_of_service' },
  )
  expect(flowToScreens(flow)).toMatchObject([
    {
      nextScreenName: 'done',
      showProgressBar: false,
      fields: [{ key: 'a' }, { key: 'b' }],
      canNavigateNext: true,
    },
  ])
})

it('gives each question of a knowledge test its page, and warns before the last try', () => {
  const test = {
    type: 'object',
    properties: { a: { oneOf: [constant('x')] }, b: { oneOf: [constant('y')] } },
  }
  const flow = flowOf({ knowledge_assessment_uk: test }, { title: 'post_t2_uk_knowledge_assessment' })
  const given = answer({
    type: 'radio',
    key: 'b',
    selectionIndex: 0,
    parentKeys: ['knowledge_assessment_uk'],
  })
  expect(flowToScreens(flow, given, true)).toMatchObject([
    { shouldDisableNextButton: true, shouldShowDoubleCheckNotification: true },
    { shouldDisableNextButton: false, fields: [{ radios: [{ selected: true }] }] },
  ])
})
