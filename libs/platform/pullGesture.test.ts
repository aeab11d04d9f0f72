import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { watchPull } from './pullGesture'

let scroller: HTMLElement
let stop: () => void
const onRefresh = vi.fn()

beforeEach(() => {
  vi.useFakeTimers()
  onRefresh.mockClear()
  scroller = document.createElement('div')
  stop = watchPull(scroller, { onMove: () => undefined, onRefresh })
})
afterEach(() => {
  stop()
  vi.useRealTimers()
})

const turnWheelUp = (distance: number) => {
  for (let turned = 0; turned < distance; turned += 40) {
    scroller.dispatchEvent(new WheelEvent('wheel', { deltaY: -40 }))
  }
}

it.each([
  ['refreshes after a long pull', 400, 1],
  ['lets a short pull go', 80, 0],
])('%s', (_, distance, refreshes) => {
  turnWheelUp(distance)
  expect(onRefresh).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1000)
  expect(onRefresh).toHaveBeenCalledTimes(refreshes)
})

it('does not refresh when a swing through the list only ends at the top', () => {
  scroller.scrollTop = 500
  turnWheelUp(40)
  scroller.scrollTop = 0
  turnWheelUp(400)
  vi.advanceTimersByTime(1000)
  expect(onRefresh).not.toHaveBeenCalled()
})
