import type { FastifyInstance } from 'fastify'
import type { Exchange } from '../createExchange'
import { isRecord } from '../isRecord'
import { REQUIRED } from '../verification/documents'
import { QUESTIONNAIRES } from '../verification/questionnaires'
import { createPage, escapeHtml, PAGE_TYPE } from './page'

const OUTCOMES: Record<string, { status: string; reason?: string }> = {
  accepted: { status: 'VERIFIED' },
  'in review': { status: 'REVIEW' },
  'refused as blurred': { status: 'FAILED', reason: 'document:blurred' },
  'refused as expired': { status: 'INVALID', reason: 'document:expired' },
}

const select = (name: string, values: readonly string[]) =>
  `<select name="${name}">${values.map(value => `<option>${escapeHtml(value)}</option>`).join('')}</select>`

const createVerificationPage = ({ accounts }: Exchange) => {
  const users = select(
    'user',
    accounts.map(({ username }) => username),
  )
  const documents = select(
    'document',
    REQUIRED.map(({ code }) => code),
  )
  return createPage(
    'Play those who verify',
    `<form>
      <h2>Review a document</h2>
      <p>${users} ${documents} ${select('outcome', Object.keys(OUTCOMES))} <button>Decide</button></p>
    </form>
    <form>
      <h2>Ask something</h2>
      <p>${users} ${select('questionnaire', Object.keys(QUESTIONNAIRES))} <button>Ask</button></p>
    </form>
    <output></output>
    <script>
      for (const form of document.forms) form.onsubmit = async event => {
        event.preventDefault()
        const body = JSON.stringify(Object.fromEntries(new FormData(form)))
        const headers = { 'content-type': 'application/json' }
        const response = await fetch('/sandbox/verification', { method: 'POST', headers, body })
        document.querySelector('output').textContent = (await response.json()).error ?? 'Done.'
      }
    </script>`,
  )
}

/** Why it can't be done, or nothing once it is. */
const decide = ({ accounts, verificationOf }: Exchange, body: unknown) => {
  const { user, document, outcome, questionnaire } = isRecord(body) ? body : {}
  const account = accounts.find(({ username }) => username === user)
  if (!account) return `There is no user named ${String(user)}.`
  const verification = verificationOf(account)
  if (questionnaire !== undefined) {
    if (!QUESTIONNAIRES[String(questionnaire)])
      return `There are no questions named ${String(questionnaire)}.`
    return verification.ask(String(questionnaire))
  }
  const decision = OUTCOMES[String(outcome)]
  if (!decision) return `No document can be ${String(outcome)}.`
  const isThere = verification.review(String(document), decision.status, decision.reason)
  return isThere ? undefined : `The user hasn't handed in ${String(document)}.`
}

/**
 * The people behind the exchange, who look at documents and want to know things.
 *
 *   curl localhost:8080/sandbox/verification --json '{"user":"noah","questionnaire":"purpose"}'
 *   curl localhost:8080/sandbox/verification --json '{"user":"noah","document":"Identity","outcome":"refused as blurred"}'
 */
export function serveVerificationPages(server: FastifyInstance, exchange: Exchange): void {
  server.get('/verification', (_request, reply) =>
    reply.type(PAGE_TYPE).send(createVerificationPage(exchange)),
  )
  server.post('/verification', ({ body }, reply) => {
    const error = decide(exchange, body)
    return error ? reply.code(400).send({ error }) : {}
  })
}
