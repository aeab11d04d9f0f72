import { sessionActivity } from '@veltra/api/operations/sessions'
import { config } from '@veltra/app-shared/config'
import { recordError } from '@veltra/app-shared/recordError'
import { buildConfig } from '@veltra/framework/buildConfig'
import { asyncStorageService, cachePurgingStorageService } from '@veltra/framework/storage'
import { storedSession } from '@veltra/framework/storedSession'
import { keychainLogin, type KeychainLogin } from '@veltra/platform/keychain'
import { sessionCookie } from '@veltra/platform/sessionCookie'
import { fetchCsrfAuth } from './fetchCsrfAuth'
import { getBiometricPrompt, getSettingsPrompt } from './keychainPrompts'
import './leftExchange'
import { leaveSessions } from './leftSession'
import { loadCipher, lockLogin, unlockLogin } from './passcodeLock'

const METADATA_KEY = 'meta'
const PERSIST_DELAY_IN_MS = 1000

interface Unlocking {
  pin?: string
  patience?: number
}

/**
 * Keeps the session across restarts: on phones its cookie and its CSRF value lie in the keychain. A browser keeps the
 * cookie itself and shows it to no code. There a mark takes its place, and the exchange is asked for the CSRF value.
 */
export class SessionService {
  private storedCsrf?: string
  /** What the user has unlocked while the exchange gave no answer: a passcode is asked for once. */
  private unlocked?: KeychainLogin
  private storedMetadata: Record<string, string> = {}
  private notifyStatus = () => {}
  private readonly initialSessionStatusKnown = new Promise<void>(resolve => (this.notifyStatus = resolve))
  private persisting?: Promise<void>
  private timesCleared = 0
  private lastWrite: Promise<unknown> = Promise.resolve()

  constructor(private veltraUrl = buildConfig.VELTRA_IAPI_URL) {}

  /** Lets testers use another exchange. It gets no session but those begun there. */
  async setVeltraUrl(url: string) {
    if (url === this.veltraUrl || !config.QA_MODE) return
    this.forget()
    this.veltraUrl = url
  }

  async saveSession(csrfAuth: string, passcode?: string) {
    const isCleared = this.watchClearing()
    await this.inTurn(async () => {
      const cookie = (await this.getSessionCookie()) || sessionCookie.createMark()
      if (!cookie || isCleared() || this.isReplaced()) return
      await this.setSessionCookie(cookie)
      // What is lost is logged, and can be fetched again.
      await this.persistMetadata().catch(() => undefined)
      const login = { username: sessionCookie.isReadable ? csrfAuth : cookie, password: cookie }
      const kept = passcode ? await lockLogin(login, passcode) : login
      if (isCleared()) return
      await keychainLogin.save(kept, getSettingsPrompt())
      if (isCleared()) return
      if (passcode && !keychainLogin.isStored()) {
        // After a restart the passcode would be refused, as what it opens was never stored.
        await keychainLogin.save(login)
        throw new Error('The device has no room for a passcode')
      }
      storedSession.mark(this.veltraUrl)
      this.storedCsrf = csrfAuth
    })
  }

  /** Whether there is anything to unlock. A keychain that can't be read may hold it. */
  async isSessionStored() {
    return storedSession.isOf(this.veltraUrl) && keychainLogin.read().then(Boolean, () => true)
  }

  /**
   * Gives the CSRF value, or null when no session is stored. Fails with `INVALID_PASSCODE` when `pin` is wrong, and with
   * `NO_ANSWER` when the exchange is silent for longer than `patience`, in milliseconds.
   */
  async restoreSession({ pin, patience }: Unlocking = {}): Promise<string | null> {
    const isCleared = this.watchClearing()
    if (this.storedCsrf && (await this.hasSession())) return this.storedCsrf
    if (!storedSession.isOf(this.veltraUrl)) return null
    const login = this.unlocked ?? (await this.unlock(pin))
    if (!login || isCleared()) return null
    this.unlocked = login
    const { username, password } = login
    const csrfAuth = sessionCookie.isReadable ? username : await fetchCsrfAuth(password, patience)
    if (isCleared() || !csrfAuth) return null
    this.unlocked = undefined
    this.storedCsrf = csrfAuth
    await this.setSessionCookie(password)
    this.storedMetadata = await this.readMetadata(password)
    if (isCleared()) {
      await this.clearSession()
      return null
    }
    this.notifySessionStatus()
    return csrfAuth
  }

  extendSession() {
    return sessionActivity()
  }

  async setSessionCookie(value?: string) {
    if (value) await sessionCookie.write(this.veltraUrl, value)
    else await sessionCookie.clear(this.veltraUrl)
  }

  /** Ends the session here at once. What the services know of it is left to `settleLeftSessions`. */
  async clearSession() {
    this.timesCleared += 1
    const isReplaced = storedSession.isReplaced()
    const wasThere = storedSession.isThere()
    storedSession.unmark()
    this.forget()
    this.notifySessionStatus()
    await this.inTurn(async () => {
      // What is stored by now belongs to another tab.
      if (isReplaced) return this.setSessionCookie()
      if (wasThere) await this.leave()
      await Promise.all([
        this.setSessionCookie(),
        keychainLogin.clear(),
        asyncStorageService.removeItem(METADATA_KEY),
      ])
    })
  }

  private async leave() {
    // Who couldn't unlock the app leaves a session that was never opened. Behind a passcode it stays out of reach.
    const isOpen = await this.hasSession()
    const kept = isOpen ? null : await keychainLogin.read().catch(() => null)
    if (kept) await this.setSessionCookie(kept.password)
    await leaveSessions()
  }

  /** The start has decided whether there is a session. */
  notifySessionStatus() {
    this.notifyStatus()
  }

  async hasSession() {
    return !!(await this.getSessionCookie())
  }

  getSessionCookie() {
    return sessionCookie.read(this.veltraUrl)
  }

  async setMetadataKey(key: string, value: string) {
    await this.setMultipleMetadataKey({ [key]: value })
  }

  async setMultipleMetadataKey(values: Record<string, string>) {
    if (!this.storedCsrf) return
    Object.assign(this.storedMetadata, values)
    await this.schedulePersist()
  }

  async removeMetadataKey(key: string) {
    delete this.storedMetadata[key]
    await this.schedulePersist()
  }

  async getMetadataKey(key: string): Promise<string | undefined> {
    await this.initialSessionStatusKnown
    return (await this.hasSession()) ? this.storedMetadata[key] : undefined
  }

  /** Changes that come close together are written as one; all who made them learn what became of it. */
  schedulePersist() {
    this.persisting ??= new Promise((resolve, reject) => {
      setTimeout(() => {
        this.persisting = undefined
        this.persistMetadata().then(resolve, reject)
      }, PERSIST_DELAY_IN_MS)
    })
    return this.persisting
  }

  async persistMetadata() {
    const isCleared = this.watchClearing()
    try {
      const cookie = await this.getSessionCookie()
      if (!this.storedCsrf || !cookie || this.isReplaced()) return
      const { encryptWithPasscode } = await loadCipher()
      const text = await encryptWithPasscode(JSON.stringify(this.storedMetadata), cookie)
      if (!isCleared()) await cachePurgingStorageService.setItem(METADATA_KEY, text)
    } catch (error) {
      recordError(error)
      throw error
    }
  }

  private async readMetadata(cookie: string) {
    try {
      const text = await cachePurgingStorageService.getItem(METADATA_KEY)
      if (!text) return {}
      const { decryptWithPasscode } = await loadCipher()
      return JSON.parse(await decryptWithPasscode(text, cookie)) as Record<string, string>
    } catch {
      return {}
    }
  }

  private async unlock(pin?: string) {
    const kept = await keychainLogin.read(pin ? undefined : getBiometricPrompt())
    if (!kept?.username || !kept.password) return null
    if (!pin) return kept
    return unlockLogin(kept, pin).catch((error: unknown) => {
      this.storedCsrf = undefined
      throw error
    })
  }

  private forget() {
    this.unlocked = undefined
    this.storedCsrf = undefined
    this.storedMetadata = {}
  }

  /** Another tab has stored the session of somebody else, which must not be overwritten. */
  private isReplaced() {
    return !!this.storedCsrf && storedSession.isReplaced()
  }

  private watchClearing() {
    const before = this.timesCleared
    return () => this.timesCleared !== before
  }

  /** A session that is still being saved when the user signs out must not come to lie in the keychain after that. */
  private inTurn<Result>(write: () => Promise<Result>): Promise<Result> {
    const done = this.lastWrite.then(write)
    this.lastWrite = done.catch(() => undefined)
    return done
  }
}

export const sessionService = new SessionService()
