/*
 * Mounts a reader of a price stream inside two nested Sights and checks that hiding either one
 * unsubscribes it. The effect subscribes once, as the context value stays the same across
 * rerenders, so each later change in what is written comes through whileSeen alone.
 */
import { render } from '@testing-library/react'
import { useEffect } from 'react'
import { BehaviorSubject } from 'rxjs'
import { expect, it } from 'vitest'
import { Sight, useSight, whileSeen } from './sight'

it('rests while a screen is hidden, or what holds it, and goes on with the latest value', () => {
  const price$ = new BehaviorSubject(1)
  const written: number[] = []
  const Price = () => {
    const isSeen$ = useSight()
    useEffect(() => {
      const subscription = price$.pipe(whileSeen(isSeen$)).subscribe(price => written.push(price))
      return () => subscription.unsubscribe()
    }, [isSeen$])
    return null
  }
  const draw = (isStackHidden: boolean, isScreenHidden: boolean) => (
    <Sight isHidden={isStackHidden}>
      <Sight isHidden={isScreenHidden}>
        <Price />
      </Sight>
    </Sight>
  )
  const { rerender, unmount } = render(draw(false, false))
  rerender(draw(true, false))
  price$.next(2)
  expect(price$.observed).toBe(false)
  // The inner Sight's layout effect runs before the outer's, so the combined value stays false
  // during this swap and 2 is never written.
  rerender(draw(false, true))
  price$.next(3)
  rerender(draw(false, false))
  price$.next(4)
  expect(written).toEqual([1, 3, 4])
  unmount()
  expect(price$.observed).toBe(false)
})
