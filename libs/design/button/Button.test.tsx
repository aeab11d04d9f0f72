/*
 * Renders the button for the web and checks, by its role and name, that it ignores clicks while
 * loading or disabled but can still be found, and that a caller's label names a button without
 * text.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { Button } from './Button'

it.each([{ loading: true }, { disabled: true }, { loading: true, disabled: true }])(
  'takes no press while %o, and keeps its name',
  state => {
    const onPress = vi.fn()
    render(<Button text="Withdraw" onPress={onPress} {...state} />)
    const button = screen.getByRole('button', { name: 'Withdraw' })
    fireEvent.click(button)
    expect(onPress).not.toHaveBeenCalled()
    expect(button.getAttribute('aria-disabled')).toBe('true')
    // This looks for the key, so the state with disabled alone expects 'false', which also means
    // that the attribute has to be there.
    expect(button.getAttribute('aria-busy')).toBe(String('loading' in state))
    expect(screen.getByText('Withdraw')).toBeTruthy()
  },
)

it("lets the caller's label win, which an icon needs", () => {
  render(<Button accessibilityLabel="Create alert" />)
  expect(screen.getByRole('button', { name: 'Create alert' })).toBeTruthy()
})
