import { randomUUID } from 'node:crypto'
import type { FastifyInstance, FastifyRequest } from 'fastify'
import type { Exchange } from '../createExchange'
import { isRecord } from '../isRecord'
import { parseJson } from '../parseJson'

type Question = { url: string; headers: FastifyRequest['headers'] }
type Answer = { status: number; type: string; body: string }

/** A change that is there for who has made it, and not yet for who reads. */
type Change = {
  /** Milliseconds since the epoch. */
  until: number
  /** What was read so far, as it stood before. */
  before: ReadonlyMap<string, Answer>
  /** Of the records that came with it. */
  ids: readonly string[]
}

/** Asks for things alone, and changes none. */
const ASKS =
  /\/(csrf|session|activity|challenge|step-up|check|encode|decode|sso|maxordersize|tracking|pow|slid)(\/|$)|account\/settings\/tfa$/
/** What is nobody's own, or is never late. */
const LIVE =
  /\/(csrf|session|locale|meta|pow|slid|charts|tickers|instruments|feeschedules|historicalfundingrates|isloggedin)(\/|$|\?)|\/markets(\/(?!triggers)|\?|$)/
/** Of a query: differs each time, and asks for the same. */
const TIMES = /^(end|start|since|to|from|before|after|_|now)$/
const ID = /"(?:transaction_id|txid|reference_id|order_?id|orderId|uid|id)":"([^"]{5,})"/g
const MOST_QUESTIONS = 200

const idsIn = (text: string) => [...text.matchAll(ID)].map(([, id = '']) => id)

const keyOf = ({ url, headers }: Question) => {
  const { pathname, searchParams } = new URL(url, 'http://sandbox')
  const query = [...searchParams].filter(([name]) => !TIMES.test(name)).toSorted()
  return JSON.stringify([headers.cookie, pathname, query])
}

/** Leaves out the records that name one of the ids, be it in a part of theirs as in the histories of futures. */
function without(value: unknown, ids: readonly string[]): unknown {
  const isNew = (item: unknown): boolean =>
    isRecord(item) && Object.values(item).some(part => ids.includes(part as string) || isNew(part))
  if (Array.isArray(value)) return value.filter(item => !isNew(item)).map(item => without(item, ids))
  if (!isRecord(value)) return value
  return Object.fromEntries(Object.entries(value).map(([name, item]) => [name, without(item, ids)]))
}

export type LateReads = ReturnType<typeof createLateReads>

/** Lets lists, records and histories show each change only as late as the fault `lag` says. */
export function createLateReads(server: FastifyInstance, { faults }: Pick<Exchange, 'faults'>) {
  const questions = new Map<string, Question>()
  const changes = new Map<FastifyRequest, Change>()
  /** Marks the exchange's own looks, of which nobody else gets to know. */
  const own = randomUUID()

  const look = async ({ url, headers }: Question): Promise<Answer> => {
    const answer = await server.inject({ url, headers: { ...headers, 'x-look': own, 'accept-encoding': '' } })
    return {
      status: answer.statusCode,
      type: String(answer.headers['content-type'] ?? ''),
      body: answer.body,
    }
  }

  const recall = async (question: Question, recent: readonly Change[]): Promise<Answer> => {
    const old = recent[0]?.before.get(keyOf(question))
    if (old) return old
    const ids = recent.flatMap(change => change.ids)
    const named = ids.find(id => question.url.includes(id))
    if (named) return look({ ...question, url: question.url.replace(named, `${named.slice(0, -2)}ZZ`) })
    const now = await look(question)
    return now.type.includes('json')
      ? { ...now, body: JSON.stringify(without(parseJson(now.body), ids)) }
      : now
  }

  const isOwn = ({ headers }: Pick<FastifyRequest, 'headers'>) => headers['x-look'] === own

  return {
    isOwn,
    addHooks(service: FastifyInstance) {
      service.addHook('preHandler', async (request, reply) => {
        const { method, url, headers } = request
        if (isOwn(request)) return undefined
        if (method !== 'GET') {
          if (faults.lag === 0 || ASKS.test(url)) return undefined
          const before = new Map<string, Answer>()
          for (const [key, question] of questions) {
            const answer = await look(question)
            if (answer.status < 400) before.set(key, answer)
          }
          changes.set(request, { until: Infinity, before, ids: [] })
          return undefined
        }
        if (LIVE.test(url)) return undefined
        const question = { url, headers }
        // Those that were asked last stay longest.
        questions.delete(keyOf(question))
        questions.set(keyOf(question), question)
        if (questions.size > MOST_QUESTIONS) questions.delete(questions.keys().next().value ?? '')
        const recent = [...changes.values()].filter(({ until }) => until > Date.now())
        if (recent.length === 0) return undefined
        const { status, type, body } = await recall(question, recent)
        return reply.code(status).type(type).send(body)
      })
      service.addHook('onSend', async (request, { statusCode }, payload) => {
        const change = changes.get(request)
        if (!change) return
        if (statusCode >= 400) return void changes.delete(request)
        const known = [...change.before.values()].map(({ body }) => body).join()
        const ids = idsIn(String(payload)).filter(id => !known.includes(id))
        changes.set(request, { ...change, ids, until: Date.now() + faults.lag })
        setTimeout(() => changes.delete(request), faults.lag)
      })
    },
  }
}
