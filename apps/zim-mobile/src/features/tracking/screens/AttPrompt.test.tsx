import { fireEvent, render, screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { STORAGE_ATT_PROMPT_SHOWN } from '@veltra/app-shared/storageKeys'
import { syncStorageService } from '@veltra/framework/storage'
import { AttPrompt } from './AttPrompt'

const { goBack, requestTrackingPermission, trackEvent } = vi.hoisted(() => ({
  goBack: vi.fn(),
  requestTrackingPermission: vi.fn(),
  trackEvent: vi.fn(),
}))
vi.mock('@veltra/navigation/useNavigation', () => ({ useNavigation: () => ({ goBack }) }))
vi.mock('@veltra/navigation/useWhenInFront', () => ({ useWhenInFront: () => async () => true }))
vi.mock('@veltra/platform/trackingPermission', () => ({ requestTrackingPermission }))
vi.mock('@veltra/app-shared/tracking', () => ({ trackEvent }))
vi.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }))

beforeEach(() => {
  vi.clearAllMocks()
  syncStorageService.delete(STORAGE_ATT_PROMPT_SHOWN)
})

const wasShown = () => syncStorageService.getBoolean(STORAGE_ATT_PROMPT_SHOWN)

it.each([
  ['granted', [['ATT permission granted']]],
  ['blocked', [['ATT permission denied']]],
  ['unavailable', []],
  [new Error('no answer'), []],
])('closes for good whatever the platform answers: %s', async (answer, events) => {
  requestTrackingPermission.mockImplementation(async () => {
    if (answer instanceof Error) throw answer
    return answer
  })
  render(<AttPrompt />)
  fireEvent.click(screen.getByText('attPrompt.button'))
  await waitFor(() => expect(goBack).toHaveBeenCalledOnce())
  expect(trackEvent.mock.calls).toEqual(events)
  expect(wasShown()).toBe(true)
})

it('comes again when the user closes it unanswered', () => {
  render(<AttPrompt />)
  fireEvent.click(screen.getByLabelText('Shared.close'))
  expect(goBack).toHaveBeenCalledOnce()
  expect(requestTrackingPermission).not.toHaveBeenCalled()
  expect(wasShown()).toBeUndefined()
})
