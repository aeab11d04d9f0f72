import { fireEvent, render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { Notification } from './Notification'

it('leaves the press of a button within it to that button', () => {
  const [onPress, onDeposit, onDismiss] = [vi.fn(), vi.fn(), vi.fn()]
  render(
    <Notification
      title="Add funds"
      onPress={onPress}
      onDismiss={onDismiss}
      buttonPropsList={[{ text: 'Deposit', onPress: onDeposit }]}
    />,
  )
  fireEvent.click(screen.getByText('Deposit'))
  fireEvent.click(screen.getByLabelText(/close/i))
  expect([onPress, onDeposit, onDismiss].map(({ mock }) => mock.calls.length)).toEqual([0, 1, 1])
  fireEvent.click(screen.getByText('Add funds'))
  expect(onPress).toHaveBeenCalledOnce()
})
