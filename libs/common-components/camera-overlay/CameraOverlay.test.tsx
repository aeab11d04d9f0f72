import { fireEvent, render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { CameraOverlay, type CameraOverlayProps } from '.'

vi.mock('react-i18next', () => ({ useTranslation: () => ({ t: (key: string) => key }) }))
vi.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 24, bottom: 0 }) }))

const onFooterButtonPress = vi.fn()

it.each<[string, CameraOverlayProps, string[]]>([
  ['the shutter', { onFooterButtonPress }, ['Camera.takePhoto']],
  ['a button in its place', { onFooterButtonPress, footerButton: 'Upload' }, ['Upload']],
  ['neither while it loads', { onFooterButtonPress, footerButton: 'Upload', isLoading: true }, []],
  ['neither when both are hidden', { onFooterButtonPress, showFooterButton: false }, []],
  ['neither without anything to do', {}, []],
])('offers %s', (_, props, names) => {
  onFooterButtonPress.mockClear()
  render(<CameraOverlay {...props} />)
  const buttons = screen.queryAllByRole('button')
  expect(buttons.map(button => button.ariaLabel ?? button.textContent)).toEqual(names)
  buttons.forEach(button => fireEvent.click(button))
  expect(onFooterButtonPress).toHaveBeenCalledTimes(names.length)
})
