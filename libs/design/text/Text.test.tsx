/*
 * Checks the text component as it is drawn in a browser's document: its colours, its raw form, its
 * ref and its behaviour as a link. Each test renders real elements and reads the computed style or
 * fires key events.
 */
import { createRef } from 'react'
import type { Text as HostText } from 'react-native'
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { getFoundationalComponent } from '../Foundation'
import { ThemeProvider } from '../theme'
import { color } from '../tokens/colors'
import { Touchable } from '../touchable'
import { Text } from './Text'

const colorOf = (text: string) => getComputedStyle(screen.getByText(text)).color

it('recolours with the theme, and a given colour wins over the tone', () => {
  // The same elements serve both renders. React skips elements that haven't changed, so the new
  // colour can only arrive through the theme's context.
  const texts = (
    <>
      <Text tone="positive">up</Text>
      <Text color="rgb(1, 2, 3)">own</Text>
    </>
  )
  const { rerender } = render(<ThemeProvider theme="light">{texts}</ThemeProvider>)
  const light = colorOf('up')
  rerender(<ThemeProvider theme="dark">{texts}</ThemeProvider>)
  expect(colorOf('up')).not.toBe(light)
  expect(colorOf('own')).toBe('rgb(1, 2, 3)')
})

it('draws a raw token and colour in its foundational form', () => {
  const RawText = getFoundationalComponent(Text)
  render(
    <RawText type="plex/16/medium" color={color.black.pure}>
      raw
    </RawText>,
  )
  // Without the token the size would be that of label1, which is plex/14/medium.
  expect(getComputedStyle(screen.getByText('raw')).fontSize).toBe('16px')
})

it('hands out its element, so that fast prices can be written without a render', () => {
  const ref = createRef<HostText>()
  render(<Text ref={ref}>1.00</Text>)
  expect(ref.current).toBe(screen.getByText('1.00'))
})

// The touchable is held to the same rule as the text.
it('opens its link with Enter, once however long the key is held', () => {
  const [onText, onTouchable] = [vi.fn(), vi.fn()]
  render(
    <>
      <Text accessibilityRole="link" onPress={onText} />
      <Touchable accessibilityRole="link" onPress={onTouchable} />
    </>,
  )
  for (const link of screen.getAllByRole('link')) {
    // A held key sends one plain keydown and then repeats, here two of them, before its keyup.
    for (const repeat of [false, true, true]) fireEvent.keyDown(link, { key: 'Enter', repeat })
    fireEvent.keyUp(link, { key: 'Enter' })
  }
  // Fails both for a link that ignores the key and for one that opens at each repeat.
  expect(onText).toHaveBeenCalledOnce()
  expect(onTouchable).toHaveBeenCalledOnce()
})
