import { solveChallenge } from '../accounts/proofOfWork'
import type { Sandbox } from '../createSandbox'

/** What is needed of a sandbox to ask it something. */
export type Address = Pick<Sandbox, 'url'>

export type SendOptions = { method?: string; headers?: Record<string, string>; body?: object }

export type Answer = Awaited<ReturnType<typeof send>>

/** Asks the API as a client without a session would. */
export async function send(
  sandbox: Address,
  path: string,
  { method = 'GET', headers, body }: SendOptions = {},
) {
  const response = await fetch(`${sandbox.url}/api/internal${path}`, {
    method,
    headers: { ...headers, ...(body && { 'content-type': 'application/json' }) },
    body: body && JSON.stringify(body),
  })
  const text = await response.text()
  const { result, errors = [], total } = text ? JSON.parse(text) : {}
  const [error] = errors
  return {
    status: response.status,
    headers: response.headers,
    result,
    total,
    error: error && [error.errorClass, error.type, error.field].filter(Boolean).join(':'),
  }
}

/** Solves the puzzle that guards sign-ins and sign-ups. */
export async function work(sandbox: Address) {
  const { result } = await send(sandbox, '/session')
  return { 'x-pow': solveChallenge(result.challenge2) }
}

/** Signs a demo account in; what it asks then carries its session, and the CSRF token of the context it names. */
export async function createUser(
  sandbox: Pick<Sandbox, 'url' | 'accounts' | 'codeOf'>,
  username: string,
  signInWith: object = {},
) {
  const account = sandbox.accounts.find(it => it.username === username)
  const answer = await send(sandbox, '/session', {
    method: 'POST',
    headers: await work(sandbox),
    body: { username, password: account?.password, tfa: sandbox.codeOf(username), ...signInWith },
  })
  const cookie = answer.headers
    .getSetCookie()
    .map(line => line.split(';')[0])
    .join('; ')
  const auth = answer.headers.get('x-internal-auth') ?? ''

  async function ask(
    method: string,
    path: string,
    body?: object,
    csrf?: string,
    ownHeaders?: Record<string, string>,
  ): Promise<Answer> {
    const headers: Record<string, string> = { cookie, ...ownHeaders }
    if (csrf) {
      const { result } = await send(sandbox, `/csrf/${csrf}`, { headers: { cookie, 'csrf-auth': auth } })
      headers['x-csrf-token'] = result.csrf_token
    }
    return send(sandbox, path, { method, headers, body })
  }
  return { answer, cookie, ask, get: (path: string) => ask('GET', path) }
}
