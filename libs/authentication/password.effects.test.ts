/*
 * Runs the reset effect against a stubbed fetch and looks for the action that tells how the reset
 * ended. Each row gives the answer to the reset, the answer to the sign-in and, if need be, the
 * answer to the check of the link. The stub picks among them by the end of the URL, and fake time
 * carries the effect through its waiting.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import {
  API_ACCOUNT_NO_PENDING_REQUEST,
  API_CONNECTION_ERROR,
  API_GENERAL_PERMISSION_DENIED,
  API_GENERAL_USER_LOCKED,
} from '@veltra/api/errorCodes'
import { setVwebRequestConfig } from '@veltra/api/runtime/requestConfig'
import { segmentation } from '@veltra/api/segmentation'
import { runEffect } from '@veltra/testing/runEffect'
import { resetPassword, setResetPasswordError, setResetPasswordSuccess } from './authActions'
import { resetPassword$ } from './password.effects'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

const accept = (result: object) => async () => Response.json({ result })
const refuse = (errorClass: string, type: string) => async () =>
  Response.json({ errors: [{ errorClass, type }] }, { status: 400 })
const lose = () => Promise.reject(new TypeError('Failed to fetch'))

/**
 * Settles only when the request's signal aborts, so the outcome depends on the caller giving up by
 * itself.
 */
const hang = ({ signal }: RequestInit) =>
  new Promise<Response>((_, reject) => signal?.addEventListener('abort', () => reject(new Error('Aborted'))))

const [GOOD, BAD] = [accept({ type: 'none' }), refuse('Auth', 'Login failed')]
const USED_UP = refuse('Account', 'No pending request')

// A row without a fifth entry has its link check answered with USED_UP. The row about another
// account passes accept({}) instead: the reset is refused in the same words, but the link proves
// good, so the error carries no code.
it.each([
  [
    'comes by a link that is used up',
    USED_UP,
    BAD,
    setResetPasswordError(true, false, API_ACCOUNT_NO_PENDING_REQUEST),
  ],
  ['names another account than its link', USED_UP, BAD, setResetPasswordError(true, false), accept({})],
  [
    'has a wrong master key',
    refuse('General', 'Permission denied'),
    BAD,
    setResetPasswordError(true, false, API_GENERAL_PERMISSION_DENIED),
  ],
  [
    'is refused to a locked account',
    refuse('General', 'User Locked'),
    BAD,
    setResetPasswordError(true, false, API_GENERAL_USER_LOCKED),
  ],
  ['was sent twice by the browser', USED_UP, GOOD, setResetPasswordSuccess(true)],
  ['gets no answer, but counts', lose, GOOD, setResetPasswordSuccess(true)],
  ['gets no answer, and doesn’t count', lose, BAD, setResetPasswordError(true, false, API_CONNECTION_ERROR)],
  [
    'gets no answer, and nobody can find out',
    lose,
    lose,
    setResetPasswordError(true, true, API_CONNECTION_ERROR),
  ],
  ['waits for ever, like all who ask', hang, hang, setResetPasswordError(true, true, API_CONNECTION_ERROR)],
])('knows which password counts when a reset %s', async (_title, reset, signIn, outcome, check = USED_UP) => {
  vi.stubGlobal('fetch', (url: string, options: RequestInit) => {
    if (url.endsWith('/session')) return accept({ challenge2: '0:a' })()
    if (url.endsWith('/password/reset/check')) return check()
    // Any other URL counts as the sign-in, which shows whether the new password is in force.
    return url.endsWith('/password/reset') ? reset(options) : signIn(options)
  })
  setVwebRequestConfig({ config: { domain: 'https://exchange.test', segmentation } })
  const { send, answers } = runEffect(resetPassword$)
  send(resetPassword('key', 'green-window-8!', 'maya'))
  await vi.advanceTimersByTimeAsync(120_000)
  // Loading actions come out as well, so the outcome is looked for among the answers.
  expect(answers).toContainEqual(outcome)
})
