import { fireEvent, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { renderScreen } from '../../../testing'
import { VersionSection } from './VersionSection'

vi.mock('@veltra/platform/device', async load => {
  const { device } = await load<{ device: object }>()
  return { device: { ...device, version: '2.5.0', buildNumber: '400000007' } }
})

const SIGNED_IN = [setCsrfAuth('token'), setAuthenticated(true)]
const TESTER = setFeatureFlags({ SHOW_LD_FLAGS: true })

it.each([
  ['testers, with the eighth tap', [...SIGNED_IN, TESTER], [[true]]],
  ['nobody else', SIGNED_IN, []],
  ['no guests', [TESTER], []],
])('reveals the debug values to %s', (_, actions, calls) => {
  const setShowDebugValues = vi.fn()
  renderScreen(
    () => <VersionSection showDebugValues={false} setShowDebugValues={setShowDebugValues} />,
    ...actions,
  )
  const version = screen.getByText('Version 2.5.0 (7)')
  for (let taps = 0; taps < 7; taps++) fireEvent.click(version)
  expect(setShowDebugValues).not.toHaveBeenCalled()
  for (let taps = 0; taps < 3; taps++) fireEvent.click(version)
  expect(setShowDebugValues.mock.calls).toEqual(calls)
})
