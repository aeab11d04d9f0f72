/*
 * Checks that reporting to an owner who renders with each event comes to rest after one event.
 */
import { render, screen } from '@testing-library/react'
import { useCallback, useState } from 'react'
import { Text } from 'react-native'
import { expect, it } from 'vitest'
import { ChartInteractions } from './ChartInteractions'
import type { ChartActiveEvent } from './types'

it('tells its owner of the change once, however often the owner makes the same data anew', () => {
  const Owner = () => {
    const [events, setEvents] = useState<ChartActiveEvent[]>([])
    const addEvent = useCallback((event: ChartActiveEvent) => setEvents(all => [...all, event]), [])
    // Made inside the render, so each stored event leads to a new array with equal values.
    const data = [100, 120].map((y, x) => ({ x, y }))
    return (
      <ChartInteractions data={data} locale="en-GB" onActive={addEvent}>
        <Text>{events.map(event => event.percentageChange?.initialValueFormatted).join()}</Text>
      </ChartInteractions>
    )
  }
  render(<Owner />)
  // The whole text has to match. A second event would make it "+20.00%,+20.00%", and the search
  // would throw.
  expect(screen.getByText('+20.00%')).toBeTruthy()
})
