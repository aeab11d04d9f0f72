import type { FastifyReply, FastifyRequest } from 'fastify'
import type { Account } from '../accounts/demoAccounts'
import type { Session } from '../accounts/createSessions'
import type { Exchange } from '../createExchange'

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'

type Names<Path extends string> = Path extends `${string}{${infer Name}}${infer Rest}`
  ? Name | Names<Rest>
  : never

export type Query = Record<string, string | string[] | undefined>

export type Call<Path extends string = string> = {
  /** The values of the path's placeholders, decoded. */
  params: Record<Names<Path>, string>
  query: Query
  body: Record<string, unknown>
  exchange: Exchange
  /** For the few routes that read or set headers and cookies. */
  request: FastifyRequest
  reply: FastifyReply
}

export type SignedInCall<Path extends string = string> = Call<Path> & { account: Account; session: Session }

/** Who may call a route; a guarded one also wants the CSRF token of its context. */
type Access = { signedIn?: boolean; csrf?: string }

export type Route = Access & { method: Method; path: string; answer: (call: SignedInCall) => unknown }

type Define<Kind extends 'anyone' | 'signedIn'> = <Path extends string>(
  path: Path,
  answer: (call: Kind extends 'anyone' ? Call<Path> : SignedInCall<Path>) => unknown,
) => Route

function routesFor<Kind extends 'anyone' | 'signedIn'>(access: Access) {
  const define =
    (method: Method): Define<Kind> =>
    (path, answer) => ({ ...access, method, path, answer: answer as Route['answer'] })
  return {
    get: define('GET'),
    post: define('POST'),
    put: define('PUT'),
    patch: define('PATCH'),
    delete: define('DELETE'),
  }
}

/**
 * The three kinds of routes. What `answer` returns becomes the reply's `result`; for "done, nothing to tell" return
 * nothing. Throw a `Refusal` to refuse.
 */
export const anyone = routesFor<'anyone'>({})
export const signedIn = routesFor<'signedIn'>({ signedIn: true })
export const guarded = (csrf: string) => routesFor<'signedIn'>({ signedIn: true, csrf })

/** Fields of the reply that stand beside `result`, such as a `total`. */
export class WithExtras {
  readonly result: unknown
  readonly extras: Record<string, unknown>

  constructor(result: unknown, extras: Record<string, unknown>) {
    this.result = result
    this.extras = extras
  }
}
