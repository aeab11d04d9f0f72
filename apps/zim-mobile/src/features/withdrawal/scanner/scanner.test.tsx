import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { useCameraPermission, type CameraPermission } from '@veltra/platform/camera'
import { renderScreen } from '../../../testing'
import { AddressScanner } from './AddressScanner'

vi.mock('@veltra/platform/camera', () => ({
  useCameraPermission: vi.fn(),
  Camera: ({ onScan }: { onScan: (result: { data: string }) => void }) =>
    ['bitcoin:bc1', 'ripple:rN7?dt=42', 'ripple:rOther'].map(data => (
      <button key={data} onClick={() => onScan({ data })}>
        {data}
      </button>
    )),
}))

const request = vi.fn()
const read = vi.fn()
const open = (permission?: CameraPermission) => {
  vi.mocked(useCameraPermission).mockReturnValue([permission, request, read])
  renderScreen({
    screen: AddressScanner,
    name: Routes.AddressScanner,
    params: { assetId: 'XRP', method: 'Ripple' },
  })
}

it('hands over the first address of the asset, with its tag', async () => {
  open({ status: 'granted', granted: true, canAskAgain: true })
  for (const code of ['bitcoin:bc1', 'ripple:rN7?dt=42', 'ripple:rOther']) {
    fireEvent.click(await screen.findByText(code))
  }
  await waitFor(() =>
    expect(getCurrentRoute()).toMatchObject({
      name: Routes.AddressInfoInput,
      params: { assetId: 'XRP', addressText: 'rN7', tagOrMemo: '42' },
    }),
  )
})

it('asks for the camera as long as the user can be asked, and sees what the settings allow without a question', async () => {
  open({ status: 'denied', granted: false, canAskAgain: true })
  const button = await screen.findByRole('button', { name: 'Allow camera' })
  document.dispatchEvent(new Event('visibilitychange'))
  expect(read).toHaveBeenCalledTimes(1)
  expect(request).not.toHaveBeenCalled()
  fireEvent.click(button)
  expect(request).toHaveBeenCalledTimes(1)
})
