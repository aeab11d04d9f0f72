/*
 * Checks which window messages the video container counts as a play, and when its spinner goes
 * away. The translation mock returns its key, so the frame is found by the title "Video.title".
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { YoutubeContainer } from '.'

/**
 * Vitest moves vi.mock above the imports, so the function its factory returns has to be hoisted
 * too.
 */
const trackEvent = vi.hoisted(() => vi.fn())
vi.mock('@veltra/app-shared/tracking', () => ({ trackEvent }))
vi.mock('react-i18next', () => ({ useTranslation: () => ({ t: (key: string) => key }) }))

const say = (source: Window | null, data: unknown) =>
  act(() => void window.dispatchEvent(new MessageEvent('message', { data, source })))

it('tells once that its video was played, whatever else pages say', () => {
  render(<YoutubeContainer link="about:blank" />)
  const page = screen.getByTitle<HTMLIFrameElement>('Video.title').contentWindow
  for (const message of ['no record', 'null', '{"eventType":"pause"}', { eventType: 'play' }])
    say(page, message)
  // The right text from a window other than the frame's must not count.
  say(window, '{"eventType":"play"}')
  expect(trackEvent).not.toHaveBeenCalled()
  say(page, '{"eventType":"play"}')
  say(page, '{"eventType":"play"}')
  expect(trackEvent.mock.calls).toEqual([['What Is Staking Play Pressed']])
})

it('covers the page with a spinner until it has loaded', async () => {
  render(<YoutubeContainer link="about:blank" />)
  expect(screen.getByRole('progressbar')).toBeTruthy()
  fireEvent.load(screen.getByTitle('Video.title'))
  // The spinner is unmounted after its fade, hence the wait.
  await vi.waitFor(() => expect(screen.queryByRole('progressbar', { hidden: true })).toBeNull())
})
