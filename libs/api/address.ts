export const BASE_PATH = '/api/internal'

export type QueryValue = string | number | boolean | Readonly<Record<string, string>> | null | undefined
export type Query = Readonly<Record<string, QueryValue | readonly QueryValue[]>>

const PLACEHOLDER = /{(\w+)}/g

/** The argument that fills a placeholder: `{order_id}` is filled by `orderId`. */
export const toArgumentName = (placeholder: string) =>
  placeholder.replace(/_(\w)/g, (_, letter: string) => letter.toUpperCase())

/** The arguments that a route needs: `orderId` for "/orders/{order_id}". */
export const getArgumentNames = (route: string) =>
  Array.from(route.matchAll(PLACEHOLDER), ([, placeholder = '']) => toArgumentName(placeholder))

// A path segment may hold these as they are: "US:NY" stays readable.
const ALLOWED_IN_SEGMENT = /%(?:3A|40|24|26|2B|2C|3B|3D)/g

/**
 * Fills a route's placeholders, each value as exactly one segment: `fillPath('/orders/{order_id}', { orderId: 'OX1' })`.
 */
export const fillPath = (route: string, parameters: object = {}) =>
  route.replace(PLACEHOLDER, (_, placeholder: string) => {
    const name = toArgumentName(placeholder)
    const value = String(Reflect.get(parameters, name) ?? '')
    // These would lead to another operation: a DELETE of "/orders/" may cancel every order instead of one.
    if (value === '' || value === '.' || value === '..')
      throw new Error(`${route} can't be called with this ${name}`)
    return encodeURIComponent(value).replace(ALLOWED_IN_SEGMENT, decodeURIComponent)
  })

/** What stands in a path at the places of the route's placeholders. */
export const getPathParams = (path: string, route: string): Record<string, string> => {
  const segments = path.split('/')
  const filled = route.split('/').flatMap((part, index) => {
    const [, name] = /^{(\w+)}$/.exec(part) ?? []
    return name ? [[name, segments[index] ?? '']] : []
  })
  return Object.fromEntries(filled)
}

const LIST_KEYS = {
  repeated: (key: string) => key,
  brackets: (key: string) => `${key}[]`,
  indexed: (key: string, index: number) => `${key}[${index}]`,
}

const toText = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : String(value))

/**
 * The query's text, keys in ascending order, without keys that have no value. A list repeats its key:
 * `encodeQuery({ pairs: ['XBTUSD', 'ETHUSD'], limit: 10 })` gives "limit=10&pairs=XBTUSD&pairs=ETHUSD".
 * A record is written as JSON.
 */
export const encodeQuery = (query: Query = {}, listForm: keyof typeof LIST_KEYS = 'repeated') =>
  Object.keys(query)
    .sort()
    .flatMap(key => {
      const value = query[key]
      const name = encodeURIComponent(key)
      if (!Array.isArray(value)) return [[name, value]]
      return value.map((item: QueryValue, index) => [LIST_KEYS[listForm](name, index), item])
    })
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${name}=${encodeURIComponent(toText(value))}`)
    .join('&')

interface UrlParts {
  domain?: string
  basePath: string
  path: string
  query?: Query
}

export const createUrl = ({ domain = '', basePath, path, query }: UrlParts) => {
  const queryText = encodeQuery(query)
  return `${domain}${basePath}${path}${queryText && `?${queryText}`}`
}

export const buildInternalApiUrl = (path: string, options: { domain?: string; query?: Query } = {}) =>
  createUrl({ ...options, basePath: BASE_PATH, path })
