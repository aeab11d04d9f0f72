import { fireEvent, render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import '../modules'
import { asyncStorageService } from '@veltra/framework/storage'
import { restartApp } from '@veltra/platform/restartApp'
import { LastBoundary } from './LastBoundary'

vi.mock('@veltra/platform/restartApp', () => ({ restartApp: vi.fn() }))

const Broken = () => {
  throw new TypeError('A stored value is of another shape')
}

it('offers a start without the stored settings, which keeps the session', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const records = ['persist:HomeFiltersReducer', 'persist:assetReducer', 'persist:authReducer']
  await Promise.all(records.map(key => asyncStorageService.setItem(key, '{}')))
  render(
    <LastBoundary>
      <Broken />
    </LastBoundary>,
  )
  fireEvent.click(screen.getByText('Start without saved settings'))
  // The session's own records are written after a second.
  await vi.waitFor(() => expect(restartApp).toHaveBeenCalledOnce(), 10_000)
  expect(await Promise.all(records.map(asyncStorageService.getItem))).toEqual([
    null,
    null,
    expect.any(String),
  ])
})
