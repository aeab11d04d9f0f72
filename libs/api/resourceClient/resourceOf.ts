import { omit } from 'es-toolkit/object'
import { fillPath, getArgumentNames, type Query } from '../address'
import { HttpHeaderContentType } from '../HttpHeaderContentType'
import type { CamelCase, Data, PathValue, Placeholder, Row, ShapeIn } from '../operations/Operation'
import { splitTarget } from '../operations/operationsOf'
import type { ResourceRequestOptions } from './createFetchParams'
import type { InternalApiHttpClient, ResourceResult } from './InternalApiHttpClient'

/** One operation of the exchange: a generated one, or a row of its own made with `row`. */
interface Described {
  readonly target: string
  readonly columns: Row
}

/** For an operation that only the resource client has: `row('GET /reports/{id}', { result: shape<Report> })`. */
export const row = <const Target extends string, const Columns extends Row = object>(
  target: Target,
  columns?: Columns,
) => ({ target, columns: (columns ?? {}) as Columns })

type PathValues<Target extends string, Columns> = Target extends `${string}{${infer Name}}${infer Rest}`
  ? [PathValue<Columns, CamelCase<Name>>, ...PathValues<Rest, Columns>]
  : []

type PathRecord<Target extends string, Columns> = {
  [Name in Placeholder<Target> as CamelCase<Name>]: PathValue<Columns, CamelCase<Name>>
}

type Arguments<Target extends string, Columns> = Columns extends { payload: unknown }
  ? [...PathValues<Target, Columns>, body: ShapeIn<Columns, 'payload', never>]
  : PathValues<Target, Columns>

type QueryArguments<Target extends string, Columns> = [Placeholder<Target>] extends [never]
  ? object extends ShapeIn<Columns, 'query', Query>
    ? [query?: ShapeIn<Columns, 'query', Query>]
    : [query: ShapeIn<Columns, 'query', Query>]
  : [pathAndQuery: PathRecord<Target, Columns> & ShapeIn<Columns, 'query', Query>]

type Method<Operation, TakesQuery> = Operation extends {
  target: infer Target extends string
  columns: infer Columns
}
  ? (
      ...args: [
        ...(TakesQuery extends true ? QueryArguments<Target, Columns> : Arguments<Target, Columns>),
        options?: ResourceRequestOptions,
      ]
    ) => Promise<ResourceResult<Data<Columns>>>
  : never

/** The operations whose path begins with the area. */
type NamesIn<Area extends string, Operations> = {
  [Name in keyof Operations]: Operations[Name] extends {
    target: `${string} /${Area}` | `${string} /${Area}/${string}`
  }
    ? Name
    : never
}[keyof Operations]

type Resource<Area extends string, Operations, QueryNames> = {
  readonly [Name in NamesIn<Area, Operations>]: Method<
    Operations[Name],
    Name extends QueryNames ? true : false
  >
}

const isDescribed = (value: unknown): value is Described => Object.hasOwn(Object(value), 'target')

type Options = ResourceRequestOptions | undefined

/** What an operation is called with: path values, then body or query, then options. */
const readArguments = (
  names: readonly string[],
  { payload }: Row,
  takesQuery: boolean,
  args: readonly unknown[],
) => {
  if (takesQuery && names.length) {
    const [pathAndQuery, options] = args as [Record<string, unknown>, Options]
    return { path: pathAndQuery, sent: { query: omit(pathAndQuery, names) }, options }
  }
  const path = Object.fromEntries(names.map((name, index) => [name, args[index]]))
  const rest = args.slice(names.length)
  const member = payload ? 'body' : takesQuery && 'query'
  const sent = member ? { [member]: rest.shift() } : {}
  return { path, sent, options: rest[0] as Options }
}

/** The method of a resource that sends an operation through the client. */
export const methodOf = <const Operation extends Described, const TakesQuery extends boolean = false>(
  client: InternalApiHttpClient,
  { target, columns }: Operation,
  takesQuery?: TakesQuery,
) => {
  const [method, route] = splitTarget(target)
  const names = getArgumentNames(route)
  const type = columns.isUpload ? HttpHeaderContentType.FormData : HttpHeaderContentType.Json
  const call = async (...args: unknown[]) => {
    const { path, sent, options } = readArguments(names, columns, takesQuery ?? false, args)
    const request = {
      method,
      ...(columns.payload && { type }),
      ...(columns.outlivesSession && { outlivesSession: columns.outlivesSession }),
      ...sent,
      ...options,
      // A caller may bring the value that a token is asked with, but can't change whose token it is.
      csrf: columns.csrf ? { ...options?.csrf, contextId: columns.csrf } : options?.csrf,
    }
    const send = columns.isPlainReply ? 'requestCustom' : 'request'
    return client[send](fillPath(route, path), request)
  }
  return call as unknown as Method<Operation, TakesQuery>
}

/**
 * A class with the operations of one area of the exchange as its methods. They take their path values one by one, then
 * their body or query, then options. Where an operation has both path values and a query, one record holds them all.
 *
 *   class Orders extends resourceOf('orders', operations, ['getOpenOrders', 'readOrder']) {}
 *
 *   const orders = new Orders(client)
 *   await orders.cancelOrder('OX1', { otp: '123456' })
 *   await orders.getOpenOrders({ preferred_asset_name: 'new' })
 *   await orders.readOrder({ orderId: 'OX1', trades: true })
 *
 * @param area what the paths of its operations begin with
 * @param operations may hold more than those of the area
 * @param queryNames the operations that take a query
 */
export const resourceOf = <
  Area extends string,
  const Operations extends object,
  const QueryName extends NamesIn<Area, Operations> = never,
>(
  area: Area,
  operations: Operations,
  queryNames: readonly QueryName[] = [],
) => {
  const described = Object.entries(operations).filter(
    (entry): entry is [string, Described] => isDescribed(entry[1]) && entry[1].target.split('/')[1] === area,
  )
  class AnyResource {
    readonly iApiHttpClient: InternalApiHttpClient

    constructor(iApiHttpClient: InternalApiHttpClient) {
      this.iApiHttpClient = iApiHttpClient
      for (const [name, operation] of described) {
        const takesQuery = queryNames.some(queryName => queryName === name)
        Object.assign(this, { [name]: methodOf(iApiHttpClient, operation, takesQuery) })
      }
    }
  }
  return AnyResource as new (
    iApiHttpClient: InternalApiHttpClient,
  ) => AnyResource & Resource<Area, Operations, QueryName>
}
