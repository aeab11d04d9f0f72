/*
 * Checks how icons draw in the dark theme by reading the rendered svg. The first test needs the
 * factories to be unset when it starts, so the icon modules are imported inside the tests and the
 * order of the tests matters.
 */
import { render } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { getFoundationalComponent } from '../Foundation'
import { ThemeProvider } from '../theme'
import { ICON_TONE } from './core/constants'
import { Svg } from './core/svg'

const draw = (element: React.ReactElement) =>
  render(<ThemeProvider theme="dark">{element}</ThemeProvider>).container.querySelector('svg')

it('draws icons made before the factories were set, and none before that', async () => {
  const { createIconComponent } = await import('./core/createIconComponent')
  const Early = createIconComponent(({ svgProps }) => <Svg {...svgProps()} />, 'Early')
  // The failing draw logs before it throws; the spy keeps that out of the output and lets it be
  // checked.
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  expect(() => draw(<Early />)).toThrow(/^createIcon factory has not been set/)
  expect(log).toHaveBeenCalled()
  log.mockRestore()

  // Early was made before this import and still draws after it, because factories are looked up at
  // each draw. Its 24px is the default size, md.
  await import('./Bell')
  expect(draw(<Early />)?.style.width).toBe('24px')
})

it('takes tone and size names in its themed form, raw values in the other', async () => {
  const { Bell } = await import('./Bell')
  const themed = draw(<Bell size="xl" tone="negative" disabled spacingStart={3} />)
  expect(themed?.firstElementChild?.getAttribute('stroke')).toBe(ICON_TONE.negative.dark)
  // The spacing prop is a step, not a pixel count: 3 gives 8px.
  expect(themed?.style).toMatchObject({ width: '32px', opacity: '0.4', marginLeft: '8px' })

  const RawBell = getFoundationalComponent(Bell)
  const raw = draw(<RawBell size={17} color="#123456" />)
  expect(raw?.firstElementChild?.getAttribute('stroke')).toBe('#123456')
  expect(raw?.style).toMatchObject({ width: '17px', opacity: '1' })
})
