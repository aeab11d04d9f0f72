import { afterEach, expect, it, vi } from 'vitest'
import { setVwebRequestConfig } from '@veltra/api/runtime/requestConfig'
import { segmentation } from '@veltra/api/segmentation'
import { runEffect } from '@veltra/testing/runEffect'
import { resetPassword, setResetPasswordError } from './authActions'
import { resetPassword$ } from './password.effects'

afterEach(() => vi.unstubAllGlobals())

it.each([
  ['refused', async () => Response.json({ errors: [{ type: 'Bad data' }] }, { status: 400 }), false],
  ['lost on the way', () => Promise.reject(new TypeError('Failed to fetch')), true],
])('knows which password counts after a reset that was %s', async (_title, answer, isUnknown) => {
  vi.stubGlobal('fetch', answer)
  setVwebRequestConfig({ config: { domain: 'https://exchange.test', segmentation } })
  const { send, answers } = runEffect(resetPassword$)
  send(resetPassword('key', 'green-window-8!', 'maya'))
  await vi.waitFor(() => expect(answers).toContainEqual(setResetPasswordError(true, isUnknown)))
})
