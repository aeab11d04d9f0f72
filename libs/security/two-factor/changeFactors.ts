import { delay, withTimeout } from 'es-toolkit/promise'
import i18next from 'i18next'
import { firstValueFrom } from 'rxjs'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import type { TwoFactorConfiguration } from '@veltra/api/operations/secondFactorRecords'
import { listTwoFactorConfigurations } from '@veltra/api/operations/secondFactors'
import { SETTLED_AFTER_MS } from '@veltra/api/sentSettings'
import { runInSession, sessionChange$ } from '@veltra/framework/session'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import { showDialog } from '@veltra/platform/dialogs'
import { removedFactors } from './listFactors'

type Factors = readonly TwoFactorConfiguration[]

/** The exchange may still be at work when the connection breaks. */
const PAUSES_IN_MS = [500, 2000, 5000]

/** The user waits for all of them. */
const PATIENCE_IN_MS = 10_000

type List = typeof listTwoFactorConfigurations

const readFactors = async (list: List): Promise<Factors> => (await list()).data.result.main

const tryToRead = async (list: List) => {
  for (const pause of PAUSES_IN_MS) {
    await delay(pause)
    try {
      return await withTimeout(() => readFactors(list), PATIENCE_IN_MS)
    } catch (error) {
      if (error instanceof SessionEnded || isRefusal(error)) throw error
    }
  }
  return undefined
}

/** Until it is known what protects the account, nothing can be repeated or cancelled: who does so may lock themselves out. */
const insistOnFactors = (list: List) =>
  runInSession(async (checkSession): Promise<Factors> => {
    for (;;) {
      const factors = await tryToRead(list)
      if (factors) return factors
      checkSession()
      await showDialog({
        title: i18next.t('TFA.NO_ANSWER_TITLE'),
        message: i18next.t('TFA.NO_ANSWER_TEXT'),
        buttons: [{ text: i18next.t('TFA.CHECK_AGAIN') }],
        until: firstValueFrom(sessionChange$),
      })
    }
  })

type Test = (factors: Factors) => boolean

/** The list shows a change some time after it was made, so only a late look tells that there was none. */
const findOut = async (hasHappened: Test, list: List) => {
  const lostAt = performance.now()
  for (;;) {
    const isLate = performance.now() - lostAt >= SETTLED_AFTER_MS
    if (hasHappened(await insistOnFactors(list))) return true
    if (isLate) return false
  }
}

/**
 * Changes what protects the sign-in. When the answer gets lost, what protects it now tells whether the change has happened;
 * it fails only if it has not.
 */
export const changeFactors = async <Answer>(
  change: () => Promise<Answer>,
  hasHappened: Test,
  list = listTwoFactorConfigurations,
): Promise<Answer | undefined> => {
  try {
    return await change()
  } catch (error) {
    if (error instanceof SessionEnded || isRefusal(error)) throw error
    if (!(await findOut(hasHappened, list))) throw error
    return undefined
  }
}

/** The same for the last step of a set-up. The new factor is the one that wasn't there before. */
export const addFactor = async <Answer>(
  confirm: () => Promise<Answer>,
  list = listTwoFactorConfigurations,
) => {
  const known = new Set((await readFactors(list)).map(({ id }) => id))
  return changeFactors(confirm, factors => factors.some(({ id }) => !known.has(id)), list)
}

/** The same for a removal. What another device has removed meanwhile is gone, however the exchange refuses to do it again. */
export const removeFactor = async <Answer>(
  id: string,
  remove: () => Promise<Answer>,
  list = listTwoFactorConfigurations,
) => {
  const isGone = (factors: Factors) => !factors.some(factor => factor.id === id)
  try {
    const answer = await changeFactors(remove, isGone, list)
    removedFactors.keep({ [id]: true })
    return answer
  } catch (error) {
    const factors = isRefusal(error) ? await readFactors(list).catch(() => undefined) : undefined
    if (!factors || !isGone(factors)) throw error
    return undefined
  }
}
