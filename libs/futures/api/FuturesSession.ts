import { encodeSegmentationHeader } from '@veltra/api/encodeSegmentationHeader'
import { createApiErrorHandler } from '@veltra/api/errorReporting/createApiErrorHandler'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import { getFuturesApiSession, type FuturesSession as SignOnRecord } from '@veltra/api/operations/sessions'
import { dropEmpty } from '@veltra/api/readLists'
import { sendRequest } from '@veltra/api/transport'
import { createLeftSession } from '@veltra/authentication/leftSession'
import { sessionService } from '@veltra/authentication/sessionService'
import { runInSession, watchSession } from '@veltra/framework/session'
import { cookieStore } from '@veltra/platform/cookieStore'
import { isVenueSessionOver } from './getErrorKey'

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
/** Stands for a cookie that a browser shows to no code. */
export const KEPT_BY_BROWSER = 'kept-by-browser'

const NO_SESSION = 'The futures exchange has opened no session'

const readAnswer = async (response: Response): Promise<unknown> => {
  if (response.status >= 300) throw new ApiError(await response.text(), response.status, response.headers)
  return response.status === 204 ? { success: true } : dropEmpty(await response.json())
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
  private renewal?: Promise<boolean>
  /** Ends with the main session, or when the venue has to be entered anew. */
  private readonly left = createLeftSession({
    name: 'futures',
    getOrigin: () => this.baseUrl,
    cookies: [this.sessionPayloadName, this.sessionSignatureName],
    end: signal => this.fetch(`${AUTH_URL}/token`, { method: 'DELETE', signal, outlivesSession: true }),
  })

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
      return await (outlivesSession ? send() : runInSession(check => this.sendAsUser(send, check)))
    } catch (error) {
      this.reportError(error as Error, path, options)
      throw error
    }
  }

  /** Signs in with what the exchange issues to the user of the main session; false when it gives no access. */
  async enter() {
    const { result } = (await getFuturesApiSession()).data
    if (!result || Object.keys(result).length === 0) return false
    await this.sso(result)
    return true
  }

  async getIsSignedIn() {
    return (await this.send(`${AUTH_URL}/isloggedin`)).ok
  }

  /** Signs in with what the exchange has issued to the user of the main session. */
  async sso({ redirect_url = '', expires, key, iiban, profile_hash }: SignOnRecord) {
    const isSessionOver = watchSession()
    // The new session takes the cookies of the last one, which nobody could end after that.
    await this.left.settle().catch(() => undefined)
    await runInSession(async checkSession => {
      checkSession()
      const response = await sendRequest(redirect_url, {
        method: 'POST',
        mode: 'cors',
        credentials: 'include',
        headers: { Accept: 'application/json', 'Content-Type': 'application/json;charset=utf-8' },
        body: JSON.stringify({ expires, key, iiban, profile_hash }),
      })
      // The user has left before the venue let them in.
      if (isSessionOver()) return void this.signOut().catch(() => undefined)
      const answer = (await readAnswer(response)) as { errors?: unknown[] }
      if (answer.errors?.length) {
        throw new ApiError(JSON.stringify(answer), response.status, response.headers)
      }
      checkSession()
      await this.left.forget()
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
    await Promise.all([this.store('', ''), this.left.leave()])
  }

  /** Ends the session here at once, and at the venue as soon as it can be reached. */
  async signOut() {
    await this.removeSession()
    await this.left.settle()
  }

  /**
   * The session at the venue can end before the main one. What the venue has refused for that has done nothing, so it goes out
   * again, once, with a new session.
   */
  private async sendAsUser<Answer>(send: () => Promise<Answer>, checkSession: () => void): Promise<Answer> {
    // In a tab that slept, another user may have signed in meanwhile.
    checkSession()
    try {
      return await send()
    } catch (error) {
      if (!isVenueSessionOver(error) || !(await this.renew())) throw error
      checkSession()
      return send()
    }
  }

  /** False for who had no session, and when none is to be had. */
  private renew() {
    const enterAnew = async () =>
      !!(await sessionService.getMetadataKey('futuresSessionPayload')) && this.enter()
    this.renewal ??= enterAnew()
      .catch(() => false)
      .finally(() => {
        this.renewal = undefined
      })
    return this.renewal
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

  /** A full device refuses it. The session then lasts as long as the app is open. */
  private store(futuresSessionPayload: string, futuresSessionSignature: string) {
    return sessionService
      .setMultipleMetadataKey({ futuresSessionPayload, futuresSessionSignature })
      .catch(() => undefined)
  }
}
