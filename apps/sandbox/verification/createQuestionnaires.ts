import { randomUUID } from 'node:crypto'
import type { KycFlowRecord } from '@veltra/api/operations/kyc'
import { isRecord } from '../isRecord'
import { Refusal, type ErrorItem } from '../http/Refusal'
import { QUESTIONNAIRES, type Questionnaire } from './questionnaires'

/** Seconds until somebody who has used up their tries gets new ones. */
const PAUSE = 24 * 60 * 60

type Asked = { id: string; questionnaire: Questionnaire; failures: number; lastFailure: number }

const readPath = (body: unknown, path: string) =>
  path.split('.').reduce((part: unknown, name) => (isRecord(part) ? part[name] : undefined), body)

const wrongAnswer = (field: string): ErrorItem => ({
  severity: 'E',
  errorClass: 'KYC',
  type: 'Noncompliant value',
  msg: 'Noncompliant value',
  field,
})

/** Also a choice without what it asks for further. */
const isEmpty = (answer: unknown): boolean =>
  answer === undefined ||
  answer === '' ||
  answer === null ||
  (isRecord(answer) && Object.values(answer).some(isEmpty))

/** Pictures, buttons and instructions want no answer. */
const isQuestion = ({ minLength, description }: Questionnaire['questions'][string]) =>
  minLength !== 0 && !String(description).includes('ui:widget')

const findErrors = ({ questions, rightAnswers = {} }: Questionnaire, body: Record<string, unknown>) => {
  const missing = Object.entries(questions)
    .filter(([name, question]) => isQuestion(question) && isEmpty(body[name]))
    .map(([name]) => name)
  const wrong = Object.entries(rightAnswers)
    .filter(([path, answers]) => !answers.some(answer => answer === readPath(body, path)))
    .map(([path]) => path)
  return [...new Set([...missing, ...wrong])].map(wrongAnswer)
}

/** A knowledge test says when there is no further try. */
const withLastAttempt = (questions: Questionnaire['questions'], isLast: boolean) => {
  const { knowledge_assessment_uk: test } = questions
  if (!test || !isLast) return questions
  const properties = { ...(test.properties as object), is_last_attempt: { type: 'string', const: 'yes' } }
  return { ...questions, knowledge_assessment_uk: { ...test, properties } }
}

const toRecord = ({ id, questionnaire, failures }: Asked): KycFlowRecord => {
  const { name, title, type, isBlocking, questions, attempts = Infinity, context = {} } = questionnaire
  const isOver = failures >= attempts
  const properties = withLastAttempt(questions, failures === attempts - 1)
  return {
    id,
    name,
    title,
    type,
    status: isOver ? 'pending' : 'in_progress',
    modality: isBlocking ? 'blocking' : 'non-blocking',
    context,
    next: { user_action: 'fill-form', data_schema: { type: 'object', properties } },
  }
}

/** What the exchange asks one user. */
export function createQuestionnaires() {
  const asked: Asked[] = []

  const ask = (name: string) => {
    const questionnaire = QUESTIONNAIRES[name]
    if (!questionnaire || asked.some(it => it.questionnaire === questionnaire)) return
    asked.push({ id: randomUUID(), questionnaire, failures: 0, lastFailure: 0 })
  }
  return {
    ask,
    /** The exchange has learnt elsewhere what it wanted to know. */
    withdraw(name: string): void {
      const index = asked.findIndex(it => it.questionnaire === QUESTIONNAIRES[name])
      if (index >= 0) asked.splice(index, 1)
    },
    list(now: number): KycFlowRecord[] {
      for (const flow of asked) {
        const { attempts = Infinity } = flow.questionnaire
        if (flow.failures >= attempts && now >= flow.lastFailure + PAUSE) flow.failures = 0
      }
      return asked.map(toRecord)
    },
    /** Refuses answers that are missing or wrong. */
    answer(id: string, body: Record<string, unknown>, now: number): void {
      const flow = asked.find(it => it.id === id)
      if (!flow) throw new Refusal(404, [])
      const errors = findErrors(flow.questionnaire, body)
      if (errors.length > 0) {
        Object.assign(flow, { failures: flow.failures + 1, lastFailure: now })
        throw new Refusal(400, errors)
      }
      asked.splice(asked.indexOf(flow), 1)
      if (flow.questionnaire.next) ask(flow.questionnaire.next)
    },
  }
}
