import { act, fireEvent, render, screen } from '@testing-library/react'
import type { ReactNode } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { IconButton } from '../icon-button'
import { DotsHorizontal } from '../icons/DotsHorizontal'
import { ContextMenuButton } from '.'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const insets = { top: 0, bottom: 0, left: 0, right: 0 }
const Phone = ({ children }: { children: ReactNode }) => (
  <SafeAreaInsetsContext value={insets}>{children}</SafeAreaInsetsContext>
)

const items = [
  { id: 'A', label: 'Limit' },
  { id: 'B', label: 'Market' },
  { id: 'C', label: 'Stop loss' },
]

const face = <IconButton icon={DotsHorizontal} accessibilityLabel="More" />

const press = (name: string) => {
  fireEvent.click(screen.getByRole('button', { name }))
  act(() => void vi.advanceTimersByTime(0))
}

it('is one button, named by its face', () => {
  render(<ContextMenuButton items={items}>{face}</ContextMenuButton>, { wrapper: Phone })
  expect(screen.getAllByRole('button')).toEqual([screen.getByRole('button', { name: 'More' })])
})

it.each([
  ['adds a choice at the end', ['A', 'B'], 'Stop loss', ['A', 'B', 'C']],
  ['takes a choice back', ['A', 'B'], 'Limit', ['B']],
  ['starts from nothing', undefined, 'Limit', ['A']],
])('of several choices, %s', (_name, value, label, expected) => {
  const onChange = vi.fn()
  render(
    <ContextMenuButton multiselect items={items} value={value} onChange={onChange}>
      {face}
    </ContextMenuButton>,
    { wrapper: Phone },
  )
  press('More')
  fireEvent.click(screen.getByRole('menuitemcheckbox', { name: label }))
  expect(onChange.mock.calls).toEqual([[expected]])
})

it('reports a choice, even of the current entry, and then that it has closed', () => {
  const calls: string[] = []
  render(
    <ContextMenuButton
      items={items}
      value="A"
      onShow={() => calls.push('show')}
      onChange={id => calls.push(id)}
      onHide={() => calls.push('hide')}
    >
      {face}
    </ContextMenuButton>,
    { wrapper: Phone },
  )
  press('More')
  expect(document.activeElement).toBe(screen.getByRole('menuitemradio', { checked: true }))
  fireEvent.click(screen.getByRole('menuitemradio', { name: 'Limit' }))
  expect(calls).toEqual(['show', 'A', 'hide'])
  expect(screen.queryByRole('menu')).toBeNull()
})

it('closes without a choice on Escape, and ignores a second press right after an opening', () => {
  const [onShow, onChange, onHide] = [vi.fn(), vi.fn(), vi.fn()]
  render(
    <ContextMenuButton items={items} onShow={onShow} onChange={onChange} onHide={onHide}>
      {face}
    </ContextMenuButton>,
    { wrapper: Phone },
  )
  const button = screen.getByRole('button', { name: 'More' })
  press('More')
  fireEvent.keyUp(document, { key: 'Escape' })
  expect([onHide.mock.calls.length, onChange.mock.calls.length]).toEqual([1, 0])
  vi.advanceTimersByTime(290)
  fireEvent.click(button)
  expect(onShow).toHaveBeenCalledTimes(1)
  vi.advanceTimersByTime(10)
  fireEvent.click(button)
  expect(onShow).toHaveBeenCalledTimes(2)
})
