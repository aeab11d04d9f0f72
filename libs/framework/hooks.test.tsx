import { act, renderHook } from '@testing-library/react'
import { BehaviorSubject } from 'rxjs'
import { expect, it, vi } from 'vitest'
import { useFocusObservable } from './hooks'
import { changeSession } from './session'

const screen = vi.hoisted(() => ({ isFocused: true }))
vi.mock('@react-navigation/native', () => ({ useIsFocused: () => screen.isFocused }))

it('keeps the last value without focus, but not beyond a sign-out', () => {
  const balance$ = new BehaviorSubject('5 of Ann')
  const { result, rerender } = renderHook(() =>
    useFocusObservable(() => balance$, [], { initialValue: 'none' }),
  )
  screen.isFocused = false
  rerender()
  expect(result.current).toEqual(['5 of Ann'])

  act(changeSession)
  expect(result.current).toEqual(['none'])
  balance$.next('7 of Bob')
  screen.isFocused = true
  rerender()
  expect(result.current).toEqual(['7 of Bob'])
})

it('fills a screen once that a panel has covered from the start', () => {
  screen.isFocused = false
  const price$ = new BehaviorSubject(5)
  const { result } = renderHook(() => useFocusObservable(() => price$))
  expect(result.current).toEqual([5])
  act(() => price$.next(6))
  expect(result.current).toEqual([5])
})
