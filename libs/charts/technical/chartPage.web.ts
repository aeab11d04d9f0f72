/** The chart page of a theme: browsers load it from its address. */
export const chartPage = {
  light: '/charting_library/index.html',
  dark: '/charting_library/index.dark.html',
}
