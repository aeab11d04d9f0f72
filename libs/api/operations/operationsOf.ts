import { BASE_PATH, fillPath, toArgumentName, type Query } from '../address'
import type { HeaderRecord } from '../headers'
import { HttpHeaderContentType } from '../HttpHeaderContentType'
import type { HttpMethod } from '../HttpMethod'
import { dropEmpty, readLists } from '../readLists'
import type { Envelope } from '../reply'
import type { RequestOptions } from '../runtime/fetchOptions'
import type { RequestConfig } from '../runtime/requestConfig'
import { vwebRequest, vwebRequestCustom, vwebRequestXhr } from '../runtime/vwebRequest'
import type { CacheKey, Operation, Row } from './Operation'

/** Stands for a type in an operation's row, as in `payload: shape<NewOrder>`. Nobody calls it. */
export const shape = <Value>(value: Value) => value

/** For operations that take members of any kind. */
export const anyQuery = { query: shape<Query> }
export const anyPayload = { payload: shape<object> }

/** For families whose requests don't end with the session: `operationsOf('locale', outlivesSession)`. */
export const outlivesSession = { outlivesSession: true } as const

interface AnyArguments {
  path?: object
  query?: Query
  payload?: unknown
  headers?: HeaderRecord
  options?: RequestOptions
  config?: Partial<RequestConfig>
}

export const splitTarget = (target: string) => target.split(' ') as [HttpMethod, string]

const getHeaders = (row: Row, { options, headers }: AnyArguments): HeaderRecord => {
  const contentType = row.isUpload ? HttpHeaderContentType.FormData : HttpHeaderContentType.Json
  return {
    ...options?.headers,
    ...(row.payload && { 'Content-Type': contentType }),
    ...(row.headers && headers),
  }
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
    outlivesSession: row.outlivesSession,
  }
}

const getCacheScope = (target: string): CacheKey => {
  const [method, route] = splitTarget(target)
  const [fixed = ''] = route.split('{')
  return [method, ...fixed.split('/').filter(Boolean)]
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

/** What nobody can read is left out here, for everybody who asks. */
const readAnswer = <Answer extends { data: unknown }>(answer: Answer, id: string, { lists }: Row): Answer => {
  const data = dropEmpty(answer.data)
  if (!lists) return answer
  const { result } = data as Envelope
  return { ...answer, data: { ...(data as Envelope), result: readLists(result, lists, id) } }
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
 *
 * @param common what the rows of all these operations hold
 */
export const operationsOf =
  (module: string, common: Row = {}) =>
  <const Target extends `${HttpMethod} /${string}`, const Columns extends Row = object>(
    operationId: string,
    target: Target,
    row?: Columns,
  ): Operation<Target, Columns> => {
    const columns: Row = { ...common, ...row }
    const call = async (args: AnyArguments = {}) =>
      readAnswer(
        await getRuntime(columns)(describeRequest(module, operationId, target, columns, args)),
        operationId,
        columns,
      )
    const cacheKeys = (args: AnyArguments = {}) => getCacheKey(target, columns, args)
    const cacheScope = getCacheScope(target)
    return Object.assign(call, {
      cacheKeys,
      cacheScope,
      operationId,
      target,
      columns,
    }) as unknown as Operation<Target, Columns>
  }
