import { buildInternalApiUrl } from './address'
import type { CsrfContextId } from './CsrfContextId'
import { CSRF_AUTH_HEADER, type HeaderRecord } from './headers'
import type { Envelope } from './reply'
import { getTransportOptions, sendRequest, type TransportOptions } from './transport'

export interface RequestDefaults extends TransportOptions {
  headers?: HeaderRecord
}

interface TokenRequest {
  domain?: string
  /** The method of the request that needs the token. */
  method?: string
  csrfAuth?: string | null
  csrfContextId?: CsrfContextId
  /** A token that the request brought itself. */
  csrfToken?: string
  requestDefaults?: RequestDefaults
  signal?: AbortSignal | null
}

type ParseToken = (response: Response) => Promise<Envelope<{ csrf_token?: string }>>

const get = (path: string, { domain, requestDefaults, signal }: TokenRequest, headers?: HeaderRecord) =>
  sendRequest(buildInternalApiUrl(path, { domain }), {
    ...getTransportOptions({ signal }, requestDefaults),
    method: 'GET',
    headers: { ...requestDefaults?.headers, ...headers },
  })

export const fetchCsrfAuth = async (request: TokenRequest) => {
  const response = await get('/session/expiration', request)
  return response.headers.get(CSRF_AUTH_HEADER) ?? undefined
}

export const fetchCsrfToken = async (request: TokenRequest, parse: ParseToken) => {
  const headers = { 'Csrf-Auth': request.csrfAuth ?? undefined }
  const { result } = await parse(await get(`/csrf/${request.csrfContextId}`, request, headers))
  return result.csrf_token
}

/** A fresh token for each request that changes something and names a context. */
export const getCsrfToken = async (request: TokenRequest, parse: ParseToken): Promise<string | undefined> => {
  const { method = 'GET', csrfContextId, csrfToken } = request
  if (method.toUpperCase() === 'GET' || !csrfContextId) return undefined
  if (csrfToken) return csrfToken
  const csrfAuth = request.csrfAuth ?? (await fetchCsrfAuth(request))
  return fetchCsrfToken({ ...request, csrfAuth }, parse)
}
