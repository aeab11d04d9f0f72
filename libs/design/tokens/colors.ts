/** A family's solid steps, with its base colour at the given percentages of opacity. */
const family = <Steps extends object, Percentage extends number>(
  steps: Steps,
  base: string,
  percentages: readonly Percentage[],
) => {
  const [red, green, blue] = [1, 3, 5].map(start => parseInt(base.slice(start, start + 2), 16))
  const translucent = Object.fromEntries(
    percentages.map(percentage => [
      `opacity-${percentage}`,
      `rgba(${red}, ${green}, ${blue}, ${percentage / 100})`,
    ]),
  )
  return { ...steps, ...translucent } as Steps & Record<`opacity-${Percentage}`, string>
}

export const color = {
  grey: family(
    {
      50: '#f6f6ff',
      100: '#ececf5',
      200: '#dedfe8',
      300: '#d0d0d9',
      400: '#b9bac2',
      500: '#9d9da6',
      600: '#75757d',
      700: '#5d5d64',
      800: '#47474e',
      900: '#33333a',
      1000: '#222229',
      1100: '#16161d',
      1200: '#0d0d12',
    },
    '#75757d',
    [4, 8, 12, 16, 24, 32, 48, 56],
  ),
  purple: family(
    {
      50: '#f6f4ff',
      100: '#e6e2ff',
      200: '#cbc1fe',
      300: '#ad9df8',
      400: '#9277f8',
      500: '#6e46e4',
      600: '#5b31cc',
      700: '#4928a5',
      800: '#372179',
      900: '#221547',
    },
    '#6e46e4',
    [12, 16, 24, 32, 40],
  ),
  green: family(
    {
      50: '#e8fbef',
      100: '#abf1c7',
      200: '#58da98',
      300: '#008955',
      400: '#007d4d',
      500: '#017245',
      600: '#015d38',
      700: '#00482a',
      800: '#03351e',
      900: '#032011',
    },
    '#008955',
    [8, 16, 24, 32, 48],
  ),
  red: family(
    {
      50: '#fff2f1',
      100: '#fdc8c9',
      200: '#fc9c9d',
      300: '#f66b71',
      400: '#d72c3d',
      500: '#bc1f2e',
      600: '#9c1923',
      700: '#79191d',
      800: '#581415',
      900: '#340c0c',
    },
    '#d72c3d',
    [8, 16, 24, 32, 40],
  ),
  yellow: family(
    {
      50: '#fff6e0',
      100: '#fee29f',
      200: '#f5be3f',
      300: '#9b6900',
      400: '#915e01',
      500: '#865400',
      600: '#754600',
      700: '#5c3603',
      800: '#442603',
      900: '#281402',
    },
    '#9b6900',
    [16, 24, 32],
  ),
  blue: {
    50: '#edf6ff',
    100: '#cfe8ff',
    200: '#9cd1ff',
    300: '#65b2f1',
    400: '#2193e0',
    500: '#0074b8',
    600: '#015f98',
    700: '#004b7a',
    800: '#00385d',
    900: '#002139',
  },
  white: family({ pure: '#ffffff' }, '#ffffff', [4, 8, 16, 24, 48]),
  black: family({ pure: '#000000' }, '#000000', [16, 56]),
  transparent: 'transparent',
}

export const ZIM_SCREEN_BACKGROUND_COLOR_LIGHT = '#ffffff'
export const ZIM_SCREEN_BACKGROUND_COLOR_DARK = '#0b0b0f'
export const ZIM_CONTAINER_BACKGROUND_COLOR_LIGHT = '#f6f6f9'
export const ZIM_CONTAINER_BACKGROUND_COLOR_DARK = '#16161d'
export const ZIM_BOTTOM_SHEET_BACKGROUND_COLOR_LIGHT = '#ffffff'
export const ZIM_BOTTOM_SHEET_BACKGROUND_COLOR_DARK = '#16161d'
