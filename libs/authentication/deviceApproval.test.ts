/*
 * Runs the device-approval effects against a stubbed `fetch` and checks the actions they emit, the
 * requests they send and the dialogs they open. `runEffect` gives each effect its own `send` and
 * `answers`, so effects don't hear each other unless a test passes the actions on. Dialogs are
 * shared between the tests, which is why open ones are cancelled before each.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { API_DEVICE_APPROVAL_FAILED } from '@veltra/api/errorCodes'
import '@veltra/api/queryClient'
import { setVwebRequestConfig } from '@veltra/api/runtime/requestConfig'
import { segmentation } from '@veltra/api/segmentation'
import '@veltra/testing/packages'
import { runEffect } from '@veltra/testing/runEffect'
import { i18NextService } from '@veltra/app-shared/intl/i18NextService'
import { getCurrentDialog } from '@veltra/platform/dialogs'
import {
  approveDeviceLongToken,
  deviceLongTokenApproved,
  setDeviceApprovalLinkExpired,
  startCheckDeviceApproval,
  stopCheckDeviceApproval,
} from './authActions'
import {
  approveDeviceLongToken$,
  checkDeviceApproval$,
  checkDeviceApprovalLoop$,
  tellDeviceApproved$,
} from './deviceApproval.effects'

afterEach(() => vi.unstubAllGlobals())
beforeEach(async () => {
  await i18NextService.initialize('en-US')
  // Cancelling one dialog may bring up the next, so this goes on until none is left.
  while (getCurrentDialog()) getCurrentDialog()?.cancel()
})

// A refused link also emits `setCheckDeviceApprovalStatus(false)`, so the outcome is looked for
// among the answers rather than compared with all of them.
it.each([
  ['approves', 200, { result: { username: 'ada' } }, deviceLongTokenApproved()],
  [
    'tells of an expired link',
    400,
    { errors: [{ errorClass: 'Device approval', type: 'Failed' }] },
    setDeviceApprovalLinkExpired(true, API_DEVICE_APPROVAL_FAILED),
  ],
])('%s without touching the session of this phone', async (_title, status, reply, outcome) => {
  const send = vi.fn(async (_url: string, _options: RequestInit) => Response.json(reply, { status }))
  vi.stubGlobal('fetch', send)
  setVwebRequestConfig({ config: { domain: 'https://exchange.test', segmentation, csrf: { auth: 'mine' } } })

  const { answers, send: dispatch } = runEffect(approveDeviceLongToken$)
  dispatch(approveDeviceLongToken('c1'))
  await vi.waitFor(() => expect(answers).toContainEqual(outcome))
  // Matching the whole list of calls also proves that there was a single request.
  expect(send.mock.calls).toMatchObject([
    ['https://exchange.test/api/internal/devices/approved', { credentials: 'omit' }],
  ])
  // `mine` is the CSRF value of this phone's own session, and must not travel with the approval.
  expect(JSON.stringify(send.mock.lastCall)).not.toContain('mine')
})

it.each([
  [
    'was used already',
    async () =>
      Response.json({ errors: [{ errorClass: 'Device approval', type: 'Failed' }] }, { status: 400 }),
    /used already/,
  ],
  ['comes too soon', async () => new Response('', { status: 429 }), /^Wait a few minutes/],
  ['gets no answer', () => Promise.reject(new TypeError('Failed to fetch')), /^We got no answer/],
])('says so when a link %s', async (_title, answer, message) => {
  vi.stubGlobal('fetch', answer)
  setVwebRequestConfig({ config: { domain: 'https://exchange.test', segmentation } })
  runEffect(approveDeviceLongToken$).send(approveDeviceLongToken('c1'))
  await vi.waitFor(() => expect(getCurrentDialog()?.message).toMatch(message))
})

// The first check goes out at second 10 and is told to wait 45 seconds, until about second 55. The
// ticks at 20, 30, 40 and 50 find it still running and are ignored, hence one request after 50
// seconds.
it('asks whether the device is approved every ten seconds, but not before the exchange wants it', async () => {
  vi.useFakeTimers()
  const ask = vi.fn(async () => new Response('', { status: 429, headers: { 'retry-after': '45' } }))
  vi.stubGlobal('fetch', ask)
  setVwebRequestConfig({ config: { domain: 'https://exchange.test', segmentation } })
  const check = runEffect(checkDeviceApproval$)
  const loop = runEffect(checkDeviceApprovalLoop$)
  loop.send(startCheckDeviceApproval('ada'))
  const pass = async (seconds: number) => {
    for (let second = 0; second < seconds; second++) {
      await vi.advanceTimersByTimeAsync(1000)
      // Hands the loop's actions to the check, as the store would; `splice` empties the list, so
      // each is handed over once.
      loop.answers.splice(0).forEach(check.send)
    }
  }
  await pass(50)
  expect(ask).toHaveBeenCalledTimes(1)
  // A 500 without `retry-after` ends the check, and the next tick of the loop starts a new one.
  ask.mockImplementation(async () => new Response('', { status: 500 }))
  await pass(30)
  expect(ask.mock.calls.length).toBeGreaterThan(2)
  // Both have to stop: the loop holds the interval, the check its own request or pause.
  loop.send(stopCheckDeviceApproval())
  check.send(stopCheckDeviceApproval())
  vi.useRealTimers()
})

it('says that a device is approved, but not to who waits for it right there', () => {
  const { send } = runEffect(tellDeviceApproved$)
  send(startCheckDeviceApproval('ada'))
  send(deviceLongTokenApproved())
  expect(getCurrentDialog()).toBeUndefined()

  // Once nobody waits here, the effect listens for approvals again.
  send(stopCheckDeviceApproval())
  send(deviceLongTokenApproved())
  expect(getCurrentDialog()).toMatchObject({ title: 'Device approved' })
})
