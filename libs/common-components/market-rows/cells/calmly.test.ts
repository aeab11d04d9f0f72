import { Subject } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { calmly } from './calmly'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

it('tells that there is no price, then the first at once, then the latest a few times a second', () => {
  const price$ = new Subject<number | undefined>()
  const seen: (number | undefined)[] = []
  const subscription = price$.pipe(calmly()).subscribe(price => seen.push(price))
  for (const price of [undefined, 1, 2, 3]) price$.next(price)
  expect(seen).toEqual([undefined, 1])

  vi.advanceTimersByTime(300)
  expect(seen).toEqual([undefined, 1, 3])

  subscription.unsubscribe()
  expect(vi.getTimerCount()).toBe(0)
})
