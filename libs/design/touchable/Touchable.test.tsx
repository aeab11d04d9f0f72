import { act, fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { expect, it, vi } from 'vitest'
import { Touchable } from './Touchable'

const press = (element: HTMLElement) => {
  fireEvent.mouseDown(element, { button: 0, buttons: 1 })
  fireEvent.mouseUp(element, { button: 0 })
  fireEvent.click(element)
}

it('presses the touchable under the finger and not the row that holds it', () => {
  const onRowPress = vi.fn()
  const onStarPress = vi.fn()
  const onError = vi.spyOn(console, 'error')
  render(
    <Touchable onPress={onRowPress} accessibilityLabel="BTC/USD">
      <Touchable onPress={onStarPress} accessibilityLabel="Add to favorites" />
    </Touchable>,
  )
  press(screen.getByRole('button', { name: 'Add to favorites' }))
  expect(onStarPress).toHaveBeenCalledOnce()
  expect(onRowPress).not.toHaveBeenCalled()
  expect(onError).not.toHaveBeenCalled()
})

it('offers its own press as a button beside those that it holds', () => {
  const onPress = vi.fn()
  render(
    <Touchable holdsControls onPress={onPress} accessibilityLabel="Order types">
      <Touchable onPress={vi.fn()} accessibilityLabel="Remove Limit" />
    </Touchable>,
  )
  const own = screen.getByRole('button', { name: 'Order types' })
  expect(own.contains(screen.getByRole('button', { name: 'Remove Limit' }))).toBe(false)
  fireEvent.click(own)
  expect(onPress).toHaveBeenCalledOnce()
})

it.each(['button', 'radio'] as const)('takes Enter and the space bar as a %s', role => {
  const onPress = vi.fn()
  render(<Touchable accessibilityRole={role} onPress={onPress} accessibilityLabel="Deposit" />)
  const button = screen.getByRole(role, { name: 'Deposit' })
  for (const key of ['Enter', ' ']) {
    fireEvent.keyDown(button, { key })
    fireEvent.keyUp(button, { key })
  }
  expect(onPress).toHaveBeenCalledTimes(2)
})

it('ignores presses from the moment it is disabled', () => {
  const onPress = vi.fn()
  const Once = () => {
    const [isSent, setIsSent] = useState(false)
    return (
      <Touchable
        accessibilityLabel="Send"
        disabled={isSent}
        onPress={() => {
          setIsSent(true)
          onPress()
        }}
      />
    )
  }
  render(<Once />)
  press(screen.getByRole('button'))
  press(screen.getByRole('button'))
  expect(onPress).toHaveBeenCalledOnce()
})

it.each([
  ['what is held', false, 1],
  ['nothing that has been covered meanwhile', true, 0],
])('opens the menu of %s', (_what, isCovered, times) => {
  vi.useFakeTimers()
  const onLongPress = vi.fn()
  const { container } = render(<Touchable onPress={vi.fn()} onLongPress={onLongPress} />)
  fireEvent.mouseDown(screen.getByRole('button'), { button: 0, buttons: 1 })
  container.toggleAttribute('inert', isCovered)
  act(() => void vi.advanceTimersByTime(1000))
  expect(onLongPress).toHaveBeenCalledTimes(times)
  vi.useRealTimers()
})
