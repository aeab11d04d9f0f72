/*
 * Checks that a press goes to the market that was under the finger when the touch began, and that
 * the volume cell has no text before its period's data arrive but a dash after, if the pair is not
 * among them.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import { useState } from 'react'
import { expect, it, vi } from 'vitest'
import { storeVolumeData } from '@veltra/market-data/markets/actions'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { renderScreen } from '@veltra/testing/renderScreen'
import { BaseListItem } from './BaseListItem'

it('opens the market that was touched, also when the list gives the row to another one meanwhile', () => {
  // Takes the setter out of the component, so that the test can change the market between touch
  // and release.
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

it('waits for the volume of a period only until the exchange has told of it', () => {
  const { store } = renderScreen(() => (
    <BaseListItem base="NEW" quote="USD" period="1w" sortBy="volume" trendline={[]} />
  ))
  const read = () => screen.queryByTestId('periodVolume')?.textContent
  expect(read()).toBeUndefined()
  // Holds a volume for another pair and none for NEWUSD, which makes the pair left out and no
  // longer awaited.
  act(() => void store.dispatch(storeVolumeData({ period: '1w', assetPairs: { XBTUSD: 7 }, updated: 0 })))
  expect(read()).toBe('-')
})
