import i18next from 'i18next'
import { beforeAll, expect, it } from 'vitest'
import type { KycFlowRecord } from '@veltra/api/operations/kyc'
import { storeAnswer, type KycAnswer, type KycAnswers } from '@veltra/onboarding/kyc/answers'
import { getNumberFormatter } from '@veltra/app-shared/formatting/numberFormatter'
import { convertKYCFlow } from '@veltra/onboarding/kyc/convertKYCFlow'
import { setUpApp } from '../../../../testing'
import { flowToScreens } from '../../questions/model/flowToScreens'
import { describeAnswer } from './describeAnswer'
import { findUnfinished, getNextStep, getProgress, hasNextButton, type NextStep } from './pages'

beforeAll(() => void setUpApp())

const flowOf = (properties: object, rest: Partial<KycFlowRecord> = {}) =>
  convertKYCFlow({
    id: 'a',
    name: 'post_t2',
    title: 'post_t2',
    type: 'onboarding',
    next: { data_schema: { properties } },
    ...rest,
  })

const text = (title: string, minLength = 2) => ({ type: 'string', title, minLength })
const EXPERIENCE = {
  type: 'object',
  title: 'investment_experience',
  oneOf: [
    { type: 'string', title: 'investment_experience:none', const: 'none' },
    {
      title: 'investment_experience:much',
      properties: { kind: text('kind'), since: text('since', 0) },
    },
  ],
}
const FLOW = flowOf({ experience: EXPERIENCE, remarks: text('remarks') })

const choose = (selectionIndex: number): KycAnswer => ({ type: 'radio', key: 'experience', selectionIndex })
const write = (key: string, label: string, ...parentKeys: string[]): KycAnswer => ({
  type: 'text-input',
  key,
  const: label,
  label,
  parentKeys,
})
const answer = (...answers: KycAnswer[]) =>
  answers.reduce<KycAnswers>((all, next) => storeAnswer(all, next), {})

const REMARKS = write('remarks', 'none')
const KIND = write('kind', 'shares', 'experience')

it.each<[string, KycAnswer[], screenIndex: number, editAnswerMode: boolean, NextStep]>([
  ['the next page', [choose(0)], 0, false, { screenIndex: 1, editAnswerMode: false }],
  ['nowhere with a wrong answer', [choose(0)], 1, false, 'stay'],
  ['the review after the last page', [choose(0), REMARKS], 1, false, 'review'],
  ['the review after an edit', [choose(0), REMARKS], 0, true, 'review'],
  ['what an edit has opened', [choose(1), REMARKS], 0, true, { screenIndex: 1, editAnswerMode: true }],
  [
    'what else it has opened, though nobody has to answer it',
    [choose(1), KIND, REMARKS],
    1,
    true,
    { screenIndex: 2, editAnswerMode: true },
  ],
  ['the review once all of it is seen', [choose(1), KIND, REMARKS], 2, true, 'review'],
])('leads to %s', (_name, answers, screenIndex, editAnswerMode, step) => {
  const screens = flowToScreens(FLOW, answer(...answers))
  expect(getNextStep(FLOW, screens, { screenIndex, editAnswerMode })).toEqual(step)
})

it.each([
  ['qul_remediation', 'qul_remediation', 'submit'],
  ['post_t2', 'post_t2_uk_questionnaire', 'confirm'],
  ['post_t2', 'post_t2_uk_knowledge_assessment', 'submit'],
])('ends %s, %s with: %s', (name, title, step) => {
  const flow = flowOf({ experience: EXPERIENCE }, { name, title })
  const screens = flowToScreens(flow, answer(choose(0)))
  expect(getNextStep(flow, screens, { screenIndex: 0, editAnswerMode: false })).toBe(step)
})

it('finds what a review may not send yet', () => {
  expect(findUnfinished(flowToScreens(FLOW, answer(choose(1), REMARKS)))).toBe(1)
  expect(findUnfinished(flowToScreens(FLOW, answer(choose(0), REMARKS)))).toBe(-1)
})

it.each([
  ['qul_remediation', 'qul_remediation', 1, 6],
  ['post_t2', 'post_t2', 1, 7],
  ['post_t2', 'post_t2_uk_questionnaire', 1, 3],
  ['qen_remediation_2', 'qen_remediation_ssn_occupation', 1, 6],
])('counts the steps of %s, %s', (name, title, current, total) => {
  expect(getProgress(flowOf({}, { name, title }), 5, 0)).toEqual({ current, total })
})

it('has a way on from a page that asks nothing', () => {
  const box = { type: 'object', title: 'mine', const: 'yes' }
  const [page] = flowToScreens(flowOf({ box }))
  expect(page && [page.showNextButton, hasNextButton(page)]).toEqual([false, true])
})

it('repeats answers in words, but for most of a social security number', () => {
  const ssn = { type: 'string', title: 'ssn', maxLength: 11 }
  const flow = flowOf({ experience: EXPERIENCE, ssn, savings: { type: 'integer', title: 'savings' } })
  const answers = answer(
    choose(1),
    KIND,
    {
      type: 'ssn',
      key: 'ssn',
      const: '123-45-6789',
      label: '123-45-6789',
    },
    { type: 'number-input', key: 'savings', const: 1234.5, label: '1234.5' },
  )
  const texts = { t: i18next.t, writeNumber: getNumberFormatter('de-DE').format }
  expect(
    flowToScreens(flow, answers).map(({ fields: [field] }) => field && describeAnswer(field, texts)),
  ).toEqual(['I invest regularly', 'shares', '', '•••-••-6789', '1.234,5'])
})
