import { BASE_PATH, fillPath, toArgumentName, type Query } from '../address'
import type { CsrfContextId } from '../CsrfContextId'
import type { HeaderRecord } from '../headers'
import { HttpHeaderContentType } from '../HttpHeaderContentType'
import type { HttpMethod } from '../HttpMethod'
import type { Envelope } from '../reply'
import type { RequestOptions } from '../runtime/fetchOptions'
import type { RequestConfig } from '../runtime/requestConfig'
import { vwebRequest, vwebRequestCustom, vwebRequestXhr, type VwebResult } from '../runtime/vwebRequest'

/** Stands for a type in an operation's row, as in `payload: shape<NewOrder>`. Nobody calls it. */
export const shape = <Value>(value: Value) => value
type AnyShape = (value: never) => unknown

/** What an operation takes and gives, beside its path parameters. What is left out it doesn't have. */
interface Row {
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
  /** Sends the payload as a form, over a transport that tells the progress. */
  isUpload?: true
  /** The reply is plain JSON without `result`. */
  isPlainReply?: true
}

type ShapeIn<From, Key extends string, Otherwise> =
  From extends Record<Key, (value: infer Value) => unknown> ? Value : Otherwise

type CamelCase<Name extends string> = Name extends `${infer Head}_${infer Tail}`
  ? `${Head}${Capitalize<CamelCase<Tail>>}`
  : Name
type Placeholder<Target extends string> = Target extends `${string}{${infer Name}}${infer Rest}`
  ? Name | Placeholder<Rest>
  : never

type PathArgument<Target extends string> = [Placeholder<Target>] extends [never]
  ? unknown
  : { path: { [Name in Placeholder<Target> as CamelCase<Name>]: string | number } }

/** A member that may be left out when everything in it may. */
type Member<Name extends string, Value> = string extends keyof Value
  ? Record<Name, Value>
  : object extends Value
    ? Partial<Record<Name, Value>>
    : Record<Name, Value>

type KeyArguments<Target extends string, Columns> = PathArgument<Target> &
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

type Data<Columns> = Columns extends { isPlainReply: true }
  ? ShapeIn<Columns, 'result', unknown> | undefined
  : Envelope<ShapeIn<Columns, 'result', unknown>>

/** Method, path segments, query and, where there is a body, payload. May hold passwords: never log or store one. */
export type CacheKey = readonly unknown[]

export interface Operation<Target extends string, Columns> {
  (...args: OptionalIfEmpty<Arguments<Target, Columns>>): Promise<VwebResult<Data<Columns>>>
  /** The key of this call in the query cache. */
  cacheKeys(this: void, ...args: OptionalIfEmpty<KeyArguments<Target, Columns>>): CacheKey
  readonly operationId: string
}

interface AnyArguments {
  path?: object
  query?: Query
  payload?: unknown
  headers?: HeaderRecord
  options?: RequestOptions
  config?: Partial<RequestConfig>
}

const splitTarget = (target: string) => target.split(' ') as [HttpMethod, string]

const getHeaders = (row: Row, { options, headers }: AnyArguments): HeaderRecord | undefined => {
  const contentType = row.isUpload ? HttpHeaderContentType.FormData : HttpHeaderContentType.Json
  if (row.payload) return { ...options?.headers, 'Content-Type': contentType, ...headers }
  return row.headers ? { ...options?.headers, ...headers } : options?.headers
}

const describeRequest = (module: string, id: string, target: string, row: Row, args: AnyArguments) => {
  const [method, route] = splitTarget(target)
  const csrf = row.csrf ? { contextId: row.csrf, ...args.config?.csrf } : args.config?.csrf
  const headers = getHeaders(row, args)
  return {
    path: fillPath(route, args.path),
    query: args.query ?? {},
    config: { ...args.config, basePath: BASE_PATH, csrf },
    options: { ...args.options, method, headers, ...(row.payload && { body: args.payload }) },
    operation: { id, module, route },
  }
}

const getCacheKey = (target: string, row: Row, { path = {}, query, payload }: AnyArguments): CacheKey => {
  const [method, route] = splitTarget(target)
  const segments = route
    .split('/')
    .filter(Boolean)
    .map(part => (part.startsWith('{') ? String(Reflect.get(path, toArgumentName(part.slice(1, -1)))) : part))
  return row.payload ? [method, ...segments, query, payload] : [method, ...segments, query]
}

const getRuntime = ({ isUpload, isPlainReply }: Row) => {
  if (isUpload) return vwebRequestXhr
  return isPlainReply ? vwebRequestCustom : vwebRequest
}

/**
 * Makes the operations of one family of the API. Each is one row; its arguments and its result follow from it.
 *
 *   const operation = operationsOf('orders')
 *
 *   export const readOrder = operation('readOrder', 'GET /orders/{order_id}', { result: shape<Order> })
 *
 *   const { data } = await readOrder({ path: { orderId: 'OX1' } })
 *   data.result // Order
 */
export const operationsOf =
  (module: string) =>
  <const Target extends `${HttpMethod} /${string}`, const Columns extends Row = object>(
    operationId: string,
    target: Target,
    row?: Columns,
  ): Operation<Target, Columns> => {
    const columns: Row = row ?? {}
    const call = async (args: AnyArguments = {}) =>
      getRuntime(columns)(describeRequest(module, operationId, target, columns, args))
    const cacheKeys = (args: AnyArguments = {}) => getCacheKey(target, columns, args)
    return Object.assign(call, { cacheKeys, operationId }) as unknown as Operation<Target, Columns>
  }
