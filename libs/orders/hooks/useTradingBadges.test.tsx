import { renderHook } from '@testing-library/react'
import { expect, it } from 'vitest'
import { setUpApp } from '@veltra/testing/renderScreen'
import { useTradingBadges } from './useTradingBadges'

it.each([
  [{ leverage: '5:1' }, '5x'],
  [{ leverage: '2.5:1' }, '2.5x'],
  [{ leverage: 3.456 }, '3.46x'],
  [{ leverage: 10, isIsolated: true, hasConditionalOrder: true }, 'ISO 10x OTO'],
  [{ leverage: '0:1' }, undefined],
  [{ leverage: 'none' }, undefined],
  [{ leverage: '' }, undefined],
])('marks %j', (marks, badges) => {
  const { result } = renderHook(() => useTradingBadges(marks), setUpApp())
  expect(result.current?.map(({ name }) => name).join(' ')).toBe(badges)
})
