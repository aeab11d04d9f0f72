import { act, cleanup, fireEvent, render, screen } from '@testing-library/react'
import { Subject } from 'rxjs'
import { afterEach, expect, it, vi } from 'vitest'
import { DialogHost, type DialogTheme } from './DialogHost'
import { showDialog } from './dialogs'

const button = { background: 'white', text: 'black' }
const theme: DialogTheme = {
  fontFamily: 'sans-serif',
  backdrop: 'grey',
  surface: 'white',
  title: 'black',
  message: 'black',
  buttons: { primary: button, secondary: button, destructive: button },
}

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))
const pressEscape = () => fireEvent.keyUp(document, { key: 'Escape' })

afterEach(cleanup)

it('shows one dialog after the other and tells each caller which button was pressed', async () => {
  const onPress = vi.fn()
  const first = showDialog({
    title: 'First',
    buttons: [
      { text: 'No', style: 'cancel' },
      { text: 'Yes', onPress },
    ],
  })
  const second = showDialog({ title: 'Second' })
  render(<DialogHost theme={theme} ok="OK" />)

  expect(screen.queryByText('Second')).toBeNull()
  press('Yes')
  expect(await first).toMatchObject({ text: 'Yes' })
  expect(onPress).toHaveBeenCalledOnce()

  expect(screen.queryByText('First')).toBeNull()
  press('OK')
  expect(await second).toEqual({ text: 'OK' })
  expect(screen.queryByRole('dialog')).toBeNull()
})

it('tells screen readers all that it asks', async () => {
  render(<DialogHost theme={theme} ok="OK" />)
  void showDialog({ title: 'Sign out?', message: 'Your orders stay open.' })
  const dialog = await screen.findByRole('dialog', { name: 'Sign out?' })
  expect(document.getElementById(dialog.getAttribute('aria-describedby') ?? '')?.textContent).toBe(
    'Your orders stay open.',
  )
  press('OK')
})

it('closes on Escape unless there is a choice to make', async () => {
  render(<DialogHost theme={theme} ok="OK" />)
  const choice = showDialog({ title: 'Choice', buttons: [{ text: 'Left' }, { text: 'Right' }] })
  const notice = showDialog({ title: 'Notice', buttons: [{ text: 'Got it' }] })
  const optional = showDialog({ title: 'Optional', cancelable: true })

  await screen.findByText('Choice')
  pressEscape()
  press('Left')
  expect(await choice).toEqual({ text: 'Left' })

  await screen.findByText('Notice')
  pressEscape()
  expect(await notice).toEqual({ text: 'Got it' })

  await screen.findByText('Optional')
  pressEscape()
  expect(await optional).toBeUndefined()
})

it('takes Escape for the cancel button of a question that needs an answer', async () => {
  render(<DialogHost theme={theme} ok="OK" />)
  const buttons = [
    { text: 'Cancel all', style: 'destructive' as const },
    { text: 'Keep', style: 'cancel' as const },
  ]
  const answer = showDialog({ title: 'Cancel all orders?', buttons })
  await screen.findByText('Cancel all orders?')
  pressEscape()
  expect(await answer).toMatchObject({ text: 'Keep' })
})

it('follows what becomes known, and leaves the answer to the user', async () => {
  render(<DialogHost theme={theme} ok="OK" />)
  const laterTexts = new Subject<{ title: string }>()
  const answer = showDialog({
    title: 'Send it again?',
    laterTexts,
    buttons: [{ text: 'No' }, { text: 'Yes' }],
  })
  ;(await screen.findByRole('button', { name: 'Yes' })).focus()
  act(() => laterTexts.next({ title: 'It has arrived. Send it again?' }))
  await screen.findByRole('dialog', { name: 'It has arrived. Send it again?' })
  expect(document.activeElement?.textContent).toBe('Yes')
  press('Yes')
  expect(await answer).toEqual({ text: 'Yes' })
  expect(laterTexts.observed).toBe(false)
})

it('puts the focus on the button that changes nothing, and back where it was afterwards', async () => {
  render(
    <>
      <button>Delete</button>
      <DialogHost theme={theme} ok="OK" />
    </>,
  )
  const opener = screen.getByRole('button', { name: 'Delete' })
  opener.focus()
  void showDialog({
    title: 'Delete this address?',
    buttons: [
      { text: 'Delete it', style: 'destructive' },
      { text: 'Keep it', style: 'cancel' },
    ],
  })

  await screen.findByText('Delete this address?')
  expect(document.activeElement?.textContent).toBe('Keep it')
  press('Keep it')
  expect(document.activeElement).toBe(opener)
})
