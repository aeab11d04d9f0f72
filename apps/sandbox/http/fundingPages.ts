import type { FastifyInstance } from 'fastify'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { Exchange } from '../createExchange'
import { isRecord } from '../isRecord'
import { createPage, escapeHtml, PAGE_TYPE } from './page'

const AMOUNT = /^\d+(\.\d+)?$/

const createOptions = (rows: readonly [value: string, text: string][]) =>
  rows.map(([value, text]) => `<option value="${escapeHtml(value)}">${escapeHtml(text)}</option>`).join('')

const createDepositPage = ({ accounts, methods }: Exchange) => {
  const users = accounts.map(({ username }): [string, string] => [username, username])
  const ways = methods
    .filter(({ deposits }) => deposits)
    .map(({ asset, name }): [string, string] => [`${asset.code} ${name}`, `${asset.code}: ${name}`])
  return createPage(
    'Send money to the sandbox',
    `<form>
      <p><label>To <select name="user">${createOptions(users)}</select></label></p>
      <p><label>By <select name="way">${createOptions(ways)}</select></label></p>
      <p><label>Amount <input name="amount" inputmode="decimal" required pattern="[0-9]+([.][0-9]+)?" /></label></p>
      <p><button>Send</button> <output></output></p>
    </form>
    <script>
      document.forms[0].onsubmit = async event => {
        event.preventDefault()
        const { user, way, amount } = Object.fromEntries(new FormData(event.target))
        const [asset, ...method] = way.split(' ')
        const body = JSON.stringify({ user, asset, method: method.join(' '), amount })
        const headers = { 'content-type': 'application/json' }
        const response = await fetch('/sandbox/deposits', { method: 'POST', headers, body })
        const { error, arrives } = await response.json()
        document.querySelector('output').textContent = error ?? 'It arrives in ' + arrives + ' seconds.'
      }
    </script>`,
  )
}

/** Fails with a message for people. */
const readDeposit = ({ accounts, methods }: Exchange, body: unknown) => {
  const { user, asset, method: name, amount } = isRecord(body) ? body : {}
  const account = accounts.find(({ username }) => username === user)
  if (!account) return { error: `There is no user named ${String(user)}.` }
  const method = methods.find(
    it => it.deposits && it.asset.code === asset && (name === undefined || it.name === name),
  )
  if (!method) return { error: `${String(asset)} can't come that way.` }
  const text = String(amount)
  if (!AMOUNT.test(text) || new NumberValue(text).isZero()) return { error: `${text} is no amount.` }
  const { minimum = '0' } = method.deposits ?? {}
  if (new NumberValue(text).lt(minimum)) return { error: `Less than ${minimum} is lost on the way.` }
  return { account, method, amount: text }
}

/**
 * The world outside the exchange: who sends money to it, the links in its mails, and what chains tell of transfers.
 *
 *   curl localhost:8080/sandbox/deposits --json '{"user":"maya","asset":"XBT","amount":"0.1"}'
 */
export function serveFundingPages(server: FastifyInstance, exchange: Exchange): void {
  server.get('/deposits', (_request, reply) => reply.type(PAGE_TYPE).send(createDepositPage(exchange)))

  server.post('/deposits', ({ body }, reply) => {
    const deposit = readDeposit(exchange, body)
    if ('error' in deposit) return reply.code(400).send(deposit)
    const now = exchange.seconds()
    const { due, reference_id } = exchange
      .fundingOf(deposit.account)
      .receive(deposit.method, deposit.amount, now)
    return { reference_id, arrives: Math.round(due - now) }
  })

  // What the user has done at their bank.
  server.post<{ Params: { token: string } }>('/payments/:token', ({ params: { token } }, reply) => {
    for (const account of exchange.accounts) exchange.linkedAccountsOf(account).finishPayment(token)
    return reply.code(204).send()
  })

  server.get<{ Querystring: { code?: string } }>('/confirm', ({ query }, reply) => {
    const isGood = exchange.mails.agree(String(query.code))
    const title = isGood ? 'Thank you' : 'This link is no longer good'
    const text = isGood
      ? 'You have confirmed it. Go back to the app.'
      : 'You have followed it before, or the exchange was started again since.'
    return reply.type(PAGE_TYPE).send(createPage(title, `<p>${text}</p>`))
  })

  server.get<{ Params: { hash: string } }>('/transactions/:hash', ({ params: { hash } }, reply) => {
    exchange.advance()
    const transfer = exchange.accounts
      .flatMap(account => exchange.fundingOf(account).transfers)
      .find(it => it.hash === hash)
    const text = transfer
      ? `${transfer.amount} ${transfer.asset} on ${transfer.network}: ${transfer.status}`
      : 'No chain knows this transaction.'
    return reply
      .code(transfer ? 200 : 404)
      .type(PAGE_TYPE)
      .send(createPage('Transaction', `<p>${escapeHtml(text)}</p>`))
  })
}
