import { act, fireEvent, screen } from '@testing-library/react'
import { useState } from 'react'
import { expect, it, vi } from 'vitest'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { renderScreen } from '@veltra/testing/renderScreen'
import { BaseListItem } from './BaseListItem'

it('opens the market that was touched, also when the list gives the row to another one meanwhile', () => {
  let giveTo = (_base: string) => {}
  renderScreen(() => {
    const [base, setBase] = useState('ETH')
    giveTo = setBase
    return <BaseListItem base={base} quote="USD" period="24h" trendline={[]} />
  })
  const row = screen.getByRole('button')
  vi.useFakeTimers()
  fireEvent.mouseDown(row, { button: 0, buttons: 1 })
  // Browsers take a shorter touch for the begin of a scroll.
  vi.advanceTimersByTime(100)
  vi.useRealTimers()
  act(() => giveTo('ADA'))
  fireEvent.mouseUp(row, { button: 0 })
  fireEvent.click(row)
  expect(getCurrentRoute()?.params).toMatchObject({ baseSymbol: 'ETH' })
})
