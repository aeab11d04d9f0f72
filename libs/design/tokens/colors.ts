/**
 * A family's solid steps, with its tint at the given percentages of opacity. The tint is bright enough to show on both
 * themes.
 */
const family = <Steps extends object, Percentage extends number>(
  steps: Steps,
  tint: string,
  percentages: readonly Percentage[],
) => {
  // The positions skip the '#' and take two digits each, so '#858592' becomes 133, 133 and 146.
  // The tint has to be written with six digits, or a channel turns into NaN.
  const [red, green, blue] = [1, 3, 5].map(start => parseInt(tint.slice(start, start + 2), 16))
  // For grey and 32 this adds the key 'opacity-32' with the value 'rgba(133, 133, 146, 0.32)'.
  const translucent = Object.fromEntries(
    percentages.map(percentage => [
      `opacity-${percentage}`,
      `rgba(${red}, ${green}, ${blue}, ${percentage / 100})`,
    ]),
  )
  // Object.fromEntries forgets the exact keys, so the cast restores them from the percentages. A
  // tint that isn't in a family's list is then a type error, not an undefined colour.
  return { ...steps, ...translucent } as Steps & Record<`opacity-${Percentage}`, string>
}

/**
 * Steps run from light to dark, up to 1200 for grey and 900 for the other hues. Blue is a plain
 * object and has no tints; white and black have one solid step, `pure`. Solid steps stay in the
 * form '#rrggbb', as the contrast test of the text tones parses those it meets.
 */
export const color = {
  grey: family(
    {
      50: '#f6f6fa',
      100: '#ededf1',
      200: '#dfdfe5',
      300: '#ceced3',
      400: '#b0b0b8',
      500: '#909199',
      600: '#75767f',
      700: '#5f6068',
      800: '#484850',
      900: '#33333b',
      1000: '#23232a',
      1100: '#17171e',
      1200: '#0d0d12',
    },
    '#858592',
    [4, 8, 12, 16, 24, 32, 48, 56],
  ),
  purple: family(
    {
      50: '#f6f3ff',
      100: '#e8e2ff',
      200: '#cec2ff',
      300: '#b19aff',
      400: '#9576fb',
      500: '#6d43eb',
      600: '#5d34d3',
      700: '#4b2cac',
      800: '#39237e',
      900: '#23144d',
    },
    '#9675ff',
    [12, 16, 24, 32, 40],
  ),
  green: family(
    {
      50: '#e5fcef',
      100: '#adf5ce',
      200: '#38db91',
      300: '#008852',
      400: '#007d4b',
      500: '#007244',
      600: '#00633a',
      700: '#03512f',
      800: '#093d24',
      900: '#032414',
    },
    '#04bc73',
    [8, 16, 24, 32, 48],
  ),
  red: family(
    {
      50: '#fff0f1',
      100: '#ffced0',
      200: '#ff9fa2',
      300: '#ff6b72',
      400: '#e6213c',
      500: '#c31830',
      600: '#a31b2a',
      700: '#7c1b24',
      800: '#571119',
      900: '#340e14',
    },
    '#fc4354',
    [8, 16, 24, 32, 40],
  ),
  yellow: family(
    {
      50: '#fff6e2',
      100: '#ffe4ae',
      200: '#ffc14e',
      300: '#bc6c00',
      400: '#a95d00',
      500: '#995300',
      600: '#854702',
      700: '#6b3a0a',
      800: '#512c0c',
      900: '#251204',
    },
    '#ef9d00',
    [16, 24, 32],
  ),
  blue: {
    50: '#ecf4ff',
    100: '#d2e6ff',
    200: '#a0ccff',
    300: '#69adf9',
    400: '#368fea',
    500: '#006dc5',
    600: '#005aa4',
    700: '#004986',
    800: '#003666',
    900: '#01203f',
  },
  white: family({ pure: '#ffffff' }, '#ffffff', [4, 8, 16, 24, 48]),
  black: family({ pure: '#000000' }, '#000000', [16, 56]),
  transparent: 'transparent',
}

/**
 * The contrast test measures text tones against the screen and container colours, so a change here
 * can make it fail.
 */
export const ZIM_SCREEN_BACKGROUND_COLOR_LIGHT = '#ffffff'
/**
 * Darker than grey 1200, the darkest step of its family.
 */
export const ZIM_SCREEN_BACKGROUND_COLOR_DARK = '#050508'
/**
 * The same value as grey 50, and slightly darker than the screen.
 */
export const ZIM_CONTAINER_BACKGROUND_COLOR_LIGHT = '#f6f6fa'
/**
 * Lighter than the screen, the other way round than in the light theme.
 */
export const ZIM_CONTAINER_BACKGROUND_COLOR_DARK = '#121217'
/**
 * Equal to the light screen, so colour alone doesn't set a sheet apart from it.
 */
export const ZIM_BOTTOM_SHEET_BACKGROUND_COLOR_LIGHT = '#ffffff'
/**
 * The same value as grey 1100, lighter than both the dark screen and the dark container.
 */
export const ZIM_BOTTOM_SHEET_BACKGROUND_COLOR_DARK = '#17171e'
