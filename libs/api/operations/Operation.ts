import type { Query } from '../address'
import type { CsrfContextId } from '../CsrfContextId'
import type { ListsOfAnswer } from '../readLists'
import type { Envelope } from '../reply'
import type { RequestOptions } from '../runtime/fetchOptions'
import type { RequestConfig } from '../runtime/requestConfig'
import type { VwebResult } from '../runtime/vwebRequest'

type AnyShape = (value: never) => unknown

/** What an operation takes and gives, beside its path parameters. What is left out it doesn't have. */
export interface Row {
  /** What fills the route's placeholders, where not any text will do, and what callers give beside it. */
  path?: AnyShape
  /** The request carries a fresh CSRF token of this context. */
  csrf?: CsrfContextId
  /** With `shape<Query>` the caller must give one, whatever its members. */
  query?: AnyShape
  /** Sent as the body, in JSON. */
  payload?: AnyShape
  /** Headers beyond those of every request. */
  headers?: AnyShape
  /** The `result` of the reply. */
  result?: AnyShape
  /** The lists in it, with what their records need. The others are skipped. */
  lists?: ListsOfAnswer
  /** Sends the payload as a form, over a transport that tells the progress. */
  isUpload?: true
  /** The reply is plain JSON without `result`. */
  isPlainReply?: true
  /**
   * The answer counts even if somebody has signed in or out meanwhile: it is the same for everybody, or the request is
   * itself part of a sign-in or sign-out. Any other request ends with the session.
   */
  outlivesSession?: true
}

export type ShapeIn<From, Key extends string, Otherwise> =
  From extends Record<Key, (value: infer Value) => unknown> ? Value : Otherwise

export type CamelCase<Name extends string> = Name extends `${infer Head}_${infer Tail}`
  ? `${Head}${Capitalize<CamelCase<Tail>>}`
  : Name
export type Placeholder<Target extends string> = Target extends `${string}{${infer Name}}${infer Rest}`
  ? Name | Placeholder<Rest>
  : never

export type PathValue<Columns, Name extends string> =
  ShapeIn<Columns, 'path', unknown> extends Record<Name, infer Value> ? Value : string | number

type PathArgument<Target extends string, Columns> = [Placeholder<Target>] extends [never]
  ? unknown
  : {
      path: {
        [Name in Placeholder<Target> as CamelCase<Name>]: PathValue<Columns, CamelCase<Name>>
      } & Partial<ShapeIn<Columns, 'path', unknown>>
    }

/** A member that may be left out when everything in it may. */
type Member<Name extends string, Value> = string extends keyof Value
  ? Record<Name, Value>
  : object extends Value
    ? Partial<Record<Name, Value>>
    : Record<Name, Value>

type KeyArguments<Target extends string, Columns> = PathArgument<Target, Columns> &
  (Columns extends { query: AnyShape }
    ? Member<'query', ShapeIn<Columns, 'query', never>>
    : { query?: Query }) &
  (Columns extends { payload: AnyShape } ? { payload: ShapeIn<Columns, 'payload', never> } : unknown)

type Arguments<Target extends string, Columns> = KeyArguments<Target, Columns> &
  (Columns extends { headers: AnyShape }
    ? Member<'headers', ShapeIn<Columns, 'headers', never>>
    : unknown) & {
    options?: RequestOptions
    config?: Partial<RequestConfig>
  }

type OptionalIfEmpty<Value> = object extends Value ? [args?: Value] : [args: Value]

export type Data<Columns> = Columns extends { isPlainReply: true }
  ? ShapeIn<Columns, 'result', unknown> | undefined
  : Envelope<ShapeIn<Columns, 'result', unknown>>

/** Method, path segments, query and, where there is a body, payload. May hold passwords: never log or store one. */
export type CacheKey = readonly unknown[]

export interface Operation<Target extends string, Columns> {
  (...args: OptionalIfEmpty<Arguments<Target, Columns>>): Promise<VwebResult<Data<Columns>>>
  /** The key of this call in the query cache. */
  cacheKeys(this: void, ...args: OptionalIfEmpty<KeyArguments<Target, Columns>>): CacheKey
  /** What the keys of all its calls begin with. */
  readonly cacheScope: CacheKey
  readonly operationId: string
  readonly target: Target
  readonly columns: Columns
}
