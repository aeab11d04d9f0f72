import { renderHook, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { getBaselRiskWithFallback, type BaselRisk } from '@veltra/api/operations/baselRisk'
import { setUpApp } from '@veltra/testing/renderScreen'
import { useBaselRisk } from './useBaselRisk'

vi.mock('@veltra/api/operations/baselRisk', { spy: true })

it('lets nobody in by the late answer for the country that was chosen before', async () => {
  const answers = new Map<string, (risk: BaselRisk) => void>()
  vi.mocked(getBaselRiskWithFallback).mockImplementation(
    country => new Promise(resolve => answers.set(country, resolve)),
  )
  const { result, rerender } = renderHook(({ country }) => useBaselRisk(country), {
    wrapper: setUpApp().wrapper,
    initialProps: { country: 'DE' },
  })
  await waitFor(() => expect(answers.has('DE')).toBe(true))
  rerender({ country: 'IR' })
  await waitFor(() => expect(answers.has('IR')).toBe(true))
  answers.get('DE')?.({ code: 'green', restricted: false })
  await new Promise(resolve => setTimeout(resolve, 20))
  expect(result.current).toMatchObject({ loading: true, restricted: undefined })
  answers.get('IR')?.({ code: 'red', restricted: true })
  await waitFor(() => expect(result.current).toMatchObject({ loading: false, restricted: true }))

  // In the USA there is nothing to ask before the state is known.
  rerender({ country: 'US' })
  expect(result.current).toMatchObject({ loading: false, restricted: undefined })
})

it('says so when it asks in vain', async () => {
  vi.mocked(getBaselRiskWithFallback).mockRejectedValue(new Error('Network request failed'))
  const { result } = renderHook(() => useBaselRisk('FR'), { wrapper: setUpApp().wrapper })
  expect(result.current.isDelayed).toBe(false)
  await waitFor(() => expect(result.current).toMatchObject({ isDelayed: true, loading: true }))
})
