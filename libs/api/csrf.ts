import { buildInternalApiUrl } from './address'
import type { CsrfContextId } from './CsrfContextId'
import { isCsrfRefused } from './errorCodes/sessionEnd'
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
  onCsrfAuthRenewed?: (outdated: string, csrfAuth: string) => void
  isSameUser?: () => Promise<boolean>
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

/**
 * A held value is out of date when somebody has signed in in another tab of the browser: the tabs share their session.
 * It is renewed once, but not for another user, whose account the change must not reach.
 */
const fetchTokenWithHeldAuth = async (request: TokenRequest, held: string, parse: ParseToken) => {
  try {
    return await fetchCsrfToken(request, parse)
  } catch (refusal) {
    if (!isCsrfRefused(refusal) || (await request.isSameUser?.()) === false) throw refusal
    const csrfAuth = await fetchCsrfAuth(request)
    if (!csrfAuth || csrfAuth === held) throw refusal
    const token = await fetchCsrfToken({ ...request, csrfAuth }, parse)
    request.onCsrfAuthRenewed?.(held, csrfAuth)
    return token
  }
}

const unsent = new WeakSet<object>()

/** Whether a change failed for want of its token. It was never sent then, so nothing has changed. */
export const wasNeverSent = (error: unknown) => error instanceof Error && unsent.has(error)

/** Marks a failure that kept a change from being sent. */
export const failUnsent = (error: unknown): never => {
  if (error instanceof Error) unsent.add(error)
  throw error
}

/** A fresh token for each request that changes something and names a context. */
export const getCsrfToken = async (request: TokenRequest, parse: ParseToken): Promise<string | undefined> => {
  const { method = 'GET', csrfContextId, csrfToken, csrfAuth } = request
  if (csrfToken) return csrfToken
  if (method.toUpperCase() === 'GET' || !csrfContextId) return undefined
  try {
    if (csrfAuth) return await fetchTokenWithHeldAuth(request, csrfAuth, parse)
    return await fetchCsrfToken({ ...request, csrfAuth: await fetchCsrfAuth(request) }, parse)
  } catch (error) {
    return failUnsent(error)
  }
}
