import { encodeSegmentationHeader } from '@veltra/api/encodeSegmentationHeader'
import { createApiErrorHandler } from '@veltra/api/errorReporting/createApiErrorHandler'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import type { FuturesSession as SignOnRecord } from '@veltra/api/operations/sessions'
import { sendRequest } from '@veltra/api/transport'
import { sessionService } from '@veltra/authentication/sessionService'
import { runInSession } from '@veltra/framework/session'
import { cookieStore } from '@veltra/platform/cookieStore'

export interface FuturesRequest {
  method?: 'GET' | 'POST' | 'PUT' | 'DELETE'
  body?: string
  signal?: AbortSignal
  /** For what concerns no user; anything else ends with the session in which it began. */
  outlivesSession?: boolean
}

export interface FuturesApiOptions {
  channelId: number
  deviceType: number
  productId: number
}

export const AUTH_URL = '/api/auth/v1'
const SIGN_OUT_TIMEOUT_IN_MS = 10_000
/** Stands for a cookie that a browser shows to no code. */
export const KEPT_BY_BROWSER = 'kept-by-browser'

const NO_SESSION = 'The futures exchange has opened no session'

const readAnswer = async (response: Response): Promise<unknown> => {
  if (response.status >= 300) throw new ApiError(await response.text(), response.status, response.headers)
  return response.status === 204 ? { success: true } : response.json()
}

/**
 * Requests to the futures exchange, and the session behind which it is entered. The session lies in two cookies. They are
 * kept with the main session, so that they come back after a restart and go when the user does.
 */
export class FuturesSession {
  readonly sessionPayloadName = 'token.access.payload'
  readonly sessionSignatureName = 'token.access.signature'
  private readonly segmentationHeader: string
  private readonly reportError = createApiErrorHandler()
  private signingOut: Promise<unknown> = Promise.resolve()

  constructor(
    private baseUrl: string,
    { channelId, deviceType, productId }: FuturesApiOptions,
  ) {
    this.segmentationHeader = encodeSegmentationHeader(channelId, deviceType, productId, 0)
  }

  /** Lets testers use another exchange. */
  setUrl(url: string) {
    this.baseUrl = url
  }

  async fetch<Answer>(path: string, request: FuturesRequest = {}): Promise<Answer> {
    const { outlivesSession, ...options } = request
    const send = async () => (await readAnswer(await this.send(path, options))) as Answer
    try {
      return await (outlivesSession ? send() : runInSession(send))
    } catch (error) {
      this.reportError(error as Error, path, options)
      throw error
    }
  }

  async getIsSignedIn() {
    return (await this.send(`${AUTH_URL}/isloggedin`)).ok
  }

  /** Signs in with what the exchange has issued to the user of the main session. */
  async sso({ redirect_url = '', expires, key, iiban, profile_hash }: SignOnRecord) {
    await this.signingOut
    await runInSession(async checkSession => {
      const response = await sendRequest(redirect_url, {
        method: 'POST',
        mode: 'cors',
        credentials: 'include',
        headers: { Accept: 'application/json', 'Content-Type': 'application/json;charset=utf-8' },
        body: JSON.stringify({ expires, key, iiban, profile_hash }),
      })
      const answer = (await readAnswer(response)) as { errors?: unknown[] }
      if (answer.errors?.length) {
        throw new ApiError(JSON.stringify(answer), response.status, response.headers)
      }
      checkSession()
      await this.saveSession()
    })
  }

  async saveSession() {
    const [sessionPayload, sessionSignature] = await this.readCookies()
    if (!sessionPayload || !sessionSignature) throw new Error(NO_SESSION)
    await this.store(sessionPayload, sessionSignature)
    await this.restoreSession()
  }

  /** Brings the cookies back. What it gives may lack one or both. */
  async restoreSession() {
    await this.signingOut
    const [sessionPayload, sessionSignature] = await Promise.all([
      sessionService.getMetadataKey('futuresSessionPayload'),
      sessionService.getMetadataKey('futuresSessionSignature'),
    ])
    if (sessionPayload && sessionSignature) {
      await cookieStore.write(this.baseUrl, this.sessionPayloadName, sessionPayload)
      await cookieStore.write(this.baseUrl, this.sessionSignatureName, sessionSignature)
    }
    return { sessionPayload, sessionSignature }
  }

  async removeSession() {
    const names = [this.sessionPayloadName, this.sessionSignatureName]
    await Promise.all([this.store('', ''), ...names.map(name => cookieStore.clear(this.baseUrl, name))])
  }

  /** Nobody signs in before this is over: it would end the new session instead of the old one. */
  async signOut() {
    const done = this.endSession()
    this.signingOut = done.catch(() => undefined)
    await done
  }

  private async endSession() {
    const controller = new AbortController()
    const timer = setTimeout(() => controller.abort(), SIGN_OUT_TIMEOUT_IN_MS)
    try {
      const request = { method: 'DELETE', signal: controller.signal, outlivesSession: true } as const
      await this.fetch(`${AUTH_URL}/token`, request)
    } finally {
      clearTimeout(timer)
      await this.removeSession()
    }
  }

  private send(path: string, { method = 'GET', ...options }: Omit<FuturesRequest, 'outlivesSession'> = {}) {
    const headers = {
      Accept: 'application/json',
      'X-VOrigin': this.segmentationHeader,
      'Content-Type': 'application/json',
    }
    return sendRequest(this.baseUrl + path, { ...options, method, headers })
  }

  private async readCookies() {
    if (cookieStore.isReadable) {
      const names = [this.sessionPayloadName, this.sessionSignatureName]
      return Promise.all(names.map(name => cookieStore.read(this.baseUrl, name)))
    }
    return (await this.getIsSignedIn()) ? [KEPT_BY_BROWSER, KEPT_BY_BROWSER] : []
  }

  private store(futuresSessionPayload: string, futuresSessionSignature: string) {
    return sessionService.setMultipleMetadataKey({ futuresSessionPayload, futuresSessionSignature })
  }
}
