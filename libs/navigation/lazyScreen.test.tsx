import { act, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { lazyScreen } from './lazyScreen'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

it('shows a screen that could not be loaded as soon as it can be', async () => {
  const load = vi.fn(async () => () => <p>Chart</p>)
  load.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  const Chart = lazyScreen(load)
  await act(async () => void render(<Chart />))
  expect(screen.queryByText('Chart')).toBeNull()

  await act(() => vi.advanceTimersByTimeAsync(3000))
  expect(screen.getByText('Chart')).toBeTruthy()
  expect(load).toHaveBeenCalledTimes(2)
})

it('opens a review only with the screens that tell its outcome', async () => {
  const loadOutcome = vi.fn(async () => () => <p>Sent</p>)
  loadOutcome.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  const Review = lazyScreen(async () => () => <p>Review</p>, [lazyScreen(loadOutcome)])
  await act(async () => void render(<Review />))
  expect(screen.queryByText('Review')).toBeNull()

  await act(() => vi.advanceTimersByTimeAsync(3000))
  expect(screen.getByText('Review')).toBeTruthy()
})
