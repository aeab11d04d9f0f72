import { getReply } from '@veltra/api/errorCodes/describeFailure'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import { cookieStore } from '@veltra/platform/cookieStore'
import { keychainSecrets } from '@veltra/platform/keychain'

interface Service {
  name: string
  getOrigin: () => string
  /** The cookies by which it knows the session. */
  cookies: readonly string[]
  /** Asks it to end the session of these cookies. */
  end: (signal: AbortSignal) => Promise<unknown>
}

interface SettleOptions {
  signal?: AbortSignal
  /** Milliseconds. */
  timeout?: number
}

interface LeftSession {
  leave: () => Promise<void>
  settle: (options?: SettleOptions) => Promise<void>
}

const all = new Map<string, LeftSession>()

const withTimeout = async (
  work: (signal: AbortSignal) => Promise<void>,
  { signal, timeout = 10_000 }: SettleOptions = {},
) => {
  const controller = new AbortController()
  const abort = () => controller.abort()
  const timer = setTimeout(abort, timeout)
  signal?.addEventListener('abort', abort)
  try {
    if (!signal?.aborted) await work(controller.signal)
  } finally {
    clearTimeout(timer)
    signal?.removeEventListener('abort', abort)
  }
}

const TOO_MANY_REQUESTS = 429

/** A refusal says that the session is over, but for one that only asks for patience. */
const isOver = (error: unknown) => getReply(error)?.status !== TOO_MANY_REQUESTS && isRefusal(error)

/**
 * A session that the user has left here, while the service may still know it: it couldn't be reached, or the app was closed.
 * Browsers keep its cookies until the service takes them back. On phones the keychain keeps them until then.
 */
export const createLeftSession = ({ name, getOrigin, cookies, end }: Service) => {
  const key = `left-${name}`
  let last: Promise<unknown> = Promise.resolve()
  const inTurn = (work: () => Promise<void>) => {
    const done = last.then(work)
    last = done.catch(() => undefined)
    return done
  }

  const clearCookies = () => Promise.all(cookies.map(cookie => cookieStore.clear(getOrigin(), cookie)))
  const writeCookies = (values: readonly (string | null)[]) =>
    Promise.all(
      values.map((value, index) => value && cookieStore.write(getOrigin(), cookies[index] ?? '', value)),
    )

  const settle = async (signal: AbortSignal) => {
    const kept = await keychainSecrets.getItem(key)
    if (!kept) return
    await writeCookies(JSON.parse(kept) as (string | null)[])
    try {
      await end(signal).catch((error: unknown) => {
        if (!isOver(error)) throw error
      })
    } finally {
      await clearCookies()
    }
    await keychainSecrets.removeItem(key)
  }

  const session = {
    /** The user has left, or may have been let in without an answer. From now on the app sends the cookies no more. */
    leave: () =>
      inTurn(async () => {
        const values = await Promise.all(cookies.map(cookie => cookieStore.read(getOrigin(), cookie)))
        if (cookieStore.isReadable && !values.some(Boolean)) return
        await keychainSecrets.setItem(key, JSON.stringify(values))
        await clearCookies()
      }),
    /** Ends what was left, if anything was. Fails when the service can't be reached. */
    settle: (options?: SettleOptions) => inTurn(() => withTimeout(settle, options)),
    /** A new session has taken the place of the one that was left. */
    forget: () => keychainSecrets.removeItem(key),
  }
  all.set(name, session)
  return session
}

/** Whoever leaves the exchange has left all services behind it, too. */
export const leaveSessions = async () => {
  await Promise.all(Array.from(all.values(), session => session.leave()))
}

/** Fails when one of them has to be tried again. */
export const settleLeftSessions = async (signal: AbortSignal) => {
  await Promise.all(Array.from(all.values(), session => session.settle({ signal })))
}
