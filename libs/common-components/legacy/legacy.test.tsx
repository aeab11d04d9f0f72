/*
 * Exercises the pieces that take their colours from the palettes, together with the spacing helper
 * and the question asked by `confirm`. Most tests render one component and find it by the test id
 * made from its own content. The last one mounts a `DialogHost` for `confirm` to show its dialogs
 * in, and puts three questions to the same two spies, so its counts add up from step to step.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { ColorPalettes, colors, ThemeProvider } from '@veltra/design/palette'
import { changeSession } from '@veltra/framework/session'
import { DialogHost } from '@veltra/platform/DialogHost'
import { Button, confirm, getThemedStatusBarStyle, Label } from '.'
import { toMargins } from './buttonLook'
import { styled } from './styled'

/**
 * One light and one dark background, so that the expected bar style follows from the colour and
 * not from the palette's name.
 */
const palette = { backgroundPrimary: '#ffffff', backgroundSecondary: '#101010' }

it.each([
  ['brand', 'base', 'light-content', colors.Brand],
  ['brand', 'dark', 'light-content', colors.Black],
  ['black', 'base', 'light-content', colors.Black],
  ['backgroundPrimary', 'base', 'dark-content', '#ffffff'],
  ['backgroundSecondary', 'base', 'light-content', '#101010'],
] as const)('writes on a %s status bar of the %s palette so that it can be read', (...row) => {
  const [type, name, barStyle, backgroundColor] = row
  expect(getThemedStatusBarStyle(type, palette, name)).toEqual({ barStyle, backgroundColor })
})

it.each([
  [{ space: 8, spaceLeft: 0 }, [0, 8, 8, 8]],
  [{ spaceHorizontal: 2 }, [2, 2, 8, 8]],
  [{ spaceHorizontal: 2, spaceRight: 5, spaceVertical: 1 }, [2, 5, 1, 1]],
])('leaves room around a button: %o', (space, margins) => {
  // The margins come in the order in which `toMargins` writes its keys: left, right, top, bottom.
  expect(Object.values(toMargins(space))).toEqual(margins)
})

it('calls the handler of a button without the event, and never while disabled', () => {
  const onPress = vi.fn()
  const { rerender } = render(<Button onPress={onPress}>Sell</Button>)
  fireEvent.click(screen.getByTestId('Sell button'))
  // One call with an empty argument list, which proves that the click event is not handed on.
  expect(onPress.mock.calls).toEqual([[]])
  rerender(
    <Button disabled onPress={onPress}>
      Sell
    </Button>,
  )
  fireEvent.click(screen.getByTestId('Sell button'))
  // The count still stands at the one press from before the button was disabled.
  expect(onPress).toHaveBeenCalledOnce()
})

it('finds a label by its number, but not by a zero', () => {
  render(
    <>
      <Label>{42}</Label>
      <Label>{0}</Label>
    </>,
  )
  expect(screen.getByTestId('42').textContent).toBe('42')
  // Zero is falsy, so `Label` makes no id from it although it does show the text.
  expect(screen.getByText('0').dataset.testid).toBeUndefined()
})

it('gives a style the colours of the palette in force', () => {
  // The style function gets the component's own props as well, so `wide` selects 80 over 40.
  const Handle = styled.View<{ wide?: boolean }>(({ wide }) => ({
    backgroundColor: 'Black',
    width: wide ? 80 : 40,
  }))
  render(
    <ThemeProvider name="dark" themeDefinition={ColorPalettes}>
      <Handle wide testID="handle" />
    </ThemeProvider>,
  )
  const { backgroundColor, width } = getComputedStyle(screen.getByTestId('handle'))
  expect([backgroundColor, width]).toEqual(['rgb(0, 0, 0)', '80px'])
})

const theme = {
  fontFamily: 'sans-serif',
  backdrop: 'black',
  surface: 'white',
  title: 'black',
  message: 'black',
  buttons: {
    primary: { background: 'white', text: 'black' },
    secondary: { background: 'white', text: 'black' },
    destructive: { background: 'white', text: 'black' },
  },
}

it('takes a question closed without an answer for a no', async () => {
  const [yes, no] = [vi.fn(), vi.fn()]
  render(<DialogHost theme={theme} ok="OK" />)
  act(() => confirm({ title: 'Cancel all orders?', yes, no }))
  // Escape closes the dialog with no button chosen, and `confirm` then calls `no` itself. The
  // async `act` lets that promise callback run before the counts are read.
  await act(async () => void fireEvent.keyUp(document, { key: 'Escape' }))
  expect([yes.mock.calls.length, no.mock.calls.length]).toEqual([0, 1])

  act(() => confirm({ title: 'Cancel all orders?', yes, no }))
  const buttons = screen.getAllByRole('button')
  // `confirm` lists No first, so the last button is Yes. The count of `no` must stay at 1, as an
  // answered question may not also count as closed.
  await act(async () => void fireEvent.click(buttons.at(-1) as HTMLElement))
  expect([yes.mock.calls.length, no.mock.calls.length]).toEqual([1, 1])

  act(() => confirm({ title: 'Cancel this sign-in?', yes, no }))
  // A change of session ends the wait that `confirm` passes as `until`, so the dialog goes away
  // and `no` rises from 1 to 2.
  await act(async () => changeSession())
  expect(screen.queryByRole('dialog')).toBeNull()
  expect([yes.mock.calls.length, no.mock.calls.length]).toEqual([1, 2])
})
