/*
 * Checks `netInfoStatus$` by faking `navigator.onLine` and sending the window's events: repeats
 * are dropped, later subscribers get the latest status, and a new start reads the browser afresh.
 */
import { expect, it, vi } from 'vitest'
import { netInfoStatus$ } from './connectivity'

it('reports the connection now and each time it is lost or found', () => {
  const statuses: string[] = []
  const subscription = netInfoStatus$.subscribe(status => statuses.push(status))

  const onLine = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  window.dispatchEvent(new Event('offline'))
  // Repeats OFFLINE, which `distinctUntilChanged` holds back, so the list below has it once.
  window.dispatchEvent(new Event('offline'))
  onLine.mockReturnValue(true)
  window.dispatchEvent(new Event('online'))

  expect(statuses).toEqual(['CONNECTED', 'OFFLINE', 'CONNECTED'])
  subscription.unsubscribe()
})

it('tells those who join later how it is now', () => {
  const onLine = vi.spyOn(navigator, 'onLine', 'get')
  const first = netInfoStatus$.subscribe()
  onLine.mockReturnValue(false)
  window.dispatchEvent(new Event('offline'))

  const later = vi.fn()
  const second = netInfoStatus$.subscribe(later)
  expect(later.mock.calls).toEqual([['OFFLINE']])
  first.unsubscribe()
  second.unsubscribe()

  // No event follows this change. It is seen because the last unsubscribe ended the shared source
  // and its replayed OFFLINE, so the next subscriber makes it read `onLine` again.
  onLine.mockReturnValue(true)
  const afterwards = vi.fn()
  netInfoStatus$.subscribe(afterwards).unsubscribe()
  expect(afterwards.mock.calls).toEqual([['CONNECTED']])
})
