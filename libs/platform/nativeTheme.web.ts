/** Scroll bars and the browser's own controls follow the theme of the app. */
export const switchDarkTheme = (isDark: boolean) => {
  document.documentElement.style.colorScheme = isDark ? 'dark' : 'light'
}
