import { act } from '@testing-library/react'
import { expect, it } from 'vitest'
import { appStateChanged } from '@veltra/app-shared/appShared'
import { renderScreen } from '@veltra/testing/renderScreen'
import { loadMarginEligibilityDeclaration } from '@veltra/user-account/marginEligibility/actions'
import { useRefetchEligibilityStatus } from './useRefetchEligibilityStatus'

const Screen = () => {
  useRefetchEligibilityStatus()
  return null
}

it('looks again when the user comes back to the app, as they may have been at another device', () => {
  const { store, dispatched } = renderScreen(Screen)
  const countLoads = () =>
    dispatched.filter(({ type }) => type === loadMarginEligibilityDeclaration.type).length
  const first = countLoads()
  act(() => void store.dispatch(appStateChanged('background')))
  expect(countLoads()).toBe(first)
  act(() => void store.dispatch(appStateChanged('active')))
  expect(countLoads()).toBe(first + 1)
})
