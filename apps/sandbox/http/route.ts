import type { Placeholder, Row, ShapeIn } from '@veltra/api/operations/Operation'
import type { FastifyReply, FastifyRequest } from 'fastify'
import type { Account } from '../accounts/demoAccounts'
import type { Session } from '../accounts/createSessions'
import type { Exchange } from '../createExchange'

/** What the app's description of a request tells: method and path, and the types of what goes out and comes back. */
type AnyOperation = { readonly target: string; readonly columns: Row }

type Column<Operation extends AnyOperation, Name extends 'query' | 'payload' | 'result', Otherwise> = ShapeIn<
  Operation['columns'],
  Name,
  Otherwise
>

/** The names of a record's members; any name where the app hasn't settled them. */
type NameIn<Value> = Value extends FormData
  ? string
  : Value extends Value
    ? [keyof Value] extends [never]
      ? string
      : keyof Value & string
    : never

type QueryValue = string | string[]

export type Query = { [name: string]: QueryValue | undefined }

type AnyRecord = Record<string, unknown>

export type Call<Operation extends AnyOperation = AnyOperation> = {
  /** The values of the path's placeholders, decoded. */
  params: Record<Placeholder<Operation['target']>, string>
  query: { [Name in NameIn<Column<Operation, 'query', AnyRecord>>]?: QueryValue }
  /** Whatever the client sent: each value has to be looked at before it is used. */
  body: { [Name in NameIn<Column<Operation, 'payload', AnyRecord>>]?: unknown }
  exchange: Exchange
  /** For the few routes that read or set headers and cookies. */
  request: FastifyRequest
  reply: FastifyReply
}

export type SignedInCall<Operation extends AnyOperation = AnyOperation> = Call<Operation> & {
  account: Account
  session: Session
}

type Result<Operation extends AnyOperation> = Column<Operation, 'result', unknown>

type Answer<Operation extends AnyOperation> = Result<Operation> | WithExtras<Result<Operation>>

export type Route = AnyOperation & {
  isSignedIn: boolean
  answer: (call: SignedInCall) => unknown
}

/**
 * Answers a request of the app for whoever asks:
 *
 *   anyone(getPairs, ({ exchange }) => exchange.market.pairs.map(toPairRecord))
 *
 * What `answer` returns becomes the reply's `result`; for "done, nothing to tell" it returns nothing. Throw a `Refusal`
 * to refuse.
 */
export const anyone = <Operation extends AnyOperation>(
  { target, columns }: Operation,
  answer: (call: Call<Operation>) => Answer<Operation>,
): Route => ({ target, columns, isSignedIn: false, answer: answer as Route['answer'] })

/** The same for signed-in users alone. Where the app sends a CSRF token, it has to be the right one. */
export const signedIn = <Operation extends AnyOperation>(
  { target, columns }: Operation,
  answer: (call: SignedInCall<Operation>) => Answer<Operation>,
): Route => ({ target, columns, isSignedIn: true, answer: answer as Route['answer'] })

/** Fields of the reply that stand beside `result`, such as a `total`. */
export class WithExtras<Value = unknown> {
  readonly result: Value
  readonly extras: Record<string, unknown>

  constructor(result: Value, extras: Record<string, unknown>) {
    this.result = result
    this.extras = extras
  }
}
