import { QueryClientProvider } from '@tanstack/react-query'
import { act, renderHook, waitFor } from '@testing-library/react'
import type { ReactNode } from 'react'
import { beforeEach, expect, it, vi } from 'vitest'
import { getSlid } from '@veltra/api/operations/sessions'
import { queryClient } from '@veltra/api/queryClient'
import { changeSession } from '@veltra/framework/session'
import { errorReporting } from '@veltra/platform/errorReporting'
import * as platform from '@veltra/platform/riskTelemetry'
import { MemoryField } from './createTelemetrics'
import { TelemetricsProvider } from './TelemetricsProvider'
import { useTelemetrics, useVendorSession } from './useTelemetrics'
import { getRefetchDelay } from './useTelemetrySlid'

const kit = vi.hoisted(() => ({
  setupSDK: vi.fn(async () => undefined),
  updateOptions: vi.fn(async () => undefined),
  trackTextChange: vi.fn(async (_field: string, _text: string) => undefined),
  trackFocusChange: vi.fn(async () => undefined),
  submitData: vi.fn(async () => undefined),
}))
vi.mock('@veltra/platform/riskTelemetry', () => ({ riskTelemetry: kit }))
vi.mock('@veltra/api/operations/sessions', { spy: true })

const answerWith = (slid?: string) =>
  vi.mocked(getSlid).mockResolvedValue({ data: { result: { slid } } } as Awaited<ReturnType<typeof getSlid>>)

beforeEach(() => {
  vi.clearAllMocks()
  queryClient.clear()
  answerWith('first')
})

const start = (isEnabled: boolean) => {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={queryClient}>
      <TelemetricsProvider isEnabled={isEnabled} vendor={{ clientId: 'client' }}>
        {children}
      </TelemetricsProvider>
    </QueryClientProvider>
  )
  return renderHook(() => ({ ...useTelemetrics(), ...useVendorSession() }), { wrapper }).result
}

it('follows a form without its secrets, in the session that it began with', async () => {
  const form = start(true)
  await waitFor(() => expect(form.current.hasInitialized).toBe(true))
  answerWith('second')
  await act(() => queryClient.refetchQueries())

  expect(getSlid).toHaveBeenCalledTimes(2)
  expect(form.current).toMatchObject({ isReady: true, slid: 'first' })
  expect(kit.setupSDK).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ sessionKey: 'first' }))

  form.current.onChangeTextTelemetry(MemoryField.Username, 'ada')
  form.current.onChangeTextTelemetry(MemoryField.Password, 'hunter2')
  form.current.onChangeTextTelemetry(MemoryField.Code, '123456')
  expect(kit.trackTextChange.mock.calls).toEqual([
    ['Username', 'ada'],
    ['Password', '*******'],
    ['Code', '******'],
  ])
})

it('reports a failure of the kit without what was typed', async () => {
  const report = vi.spyOn(errorReporting, 'captureMessage')
  const form = start(true)
  await waitFor(() => expect(form.current.hasInitialized).toBe(true))
  kit.trackTextChange.mockRejectedValueOnce(new Error('Cannot send "ada"'))
  form.current.onChangeTextTelemetry(MemoryField.Username, 'ada')

  await waitFor(() => expect(report).toHaveBeenCalledOnce())
  expect(String(report.mock.calls)).not.toContain('ada')
})

it('asks for no session and starts nothing while it is switched off', async () => {
  const form = start(false)
  form.current.submitTelemetrics()
  await act(async () => undefined)

  expect(form.current).toMatchObject({ isReady: false, hasInitialized: false })
  expect(getSlid).not.toHaveBeenCalled()
  expect(kit.submitData).not.toHaveBeenCalled()
})

it('waits for a session when the exchange has opened none', async () => {
  answerWith()
  const form = start(true)
  await waitFor(() => expect(queryClient.isFetching()).toBe(0))
  expect(form.current.isReady).toBe(false)
  answerWith('late')
  await act(() => queryClient.refetchQueries())
  await waitFor(() => expect(form.current).toMatchObject({ isReady: true, slid: 'late' }))
})

it('asks for its session again when somebody signs in before the first answer', async () => {
  vi.mocked(getSlid).mockReturnValueOnce(new Promise(() => {}))
  const form = start(true)
  await waitFor(() => expect(getSlid).toHaveBeenCalledOnce())
  act(changeSession)
  await waitFor(() => expect(form.current.slid).toBe('first'))
})

it('does not count as started without the kit', async () => {
  vi.spyOn(platform, 'riskTelemetry', 'get').mockReturnValue('unavailable')
  const form = start(true)
  await waitFor(() => expect(form.current.slid).toBe('first'))
  await act(async () => undefined)
  expect(form.current.hasInitialized).toBe(false)
})

it.each([
  [undefined, 1_560_000],
  [600, 480_000],
  [60, 1_560_000],
  // A longer timer would end at once.
  [90 * 86_400, 2_147_483_647],
])('renews a session that ends in %s seconds after %i ms', (seconds, delay) => {
  vi.useFakeTimers({ now: 1_800_000_000_000 })
  expect(getRefetchDelay(seconds && 1_800_000_000 + seconds, 120)).toBe(delay)
  vi.useRealTimers()
})
