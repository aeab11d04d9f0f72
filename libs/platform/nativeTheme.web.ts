/** Scroll bars and the browser's own controls follow the theme of the app. */
export const switchDarkTheme = (isDark: boolean, isChosen: boolean) => {
  const mode = isDark ? 'dark' : 'light'
  document.documentElement.style.colorScheme = isChosen ? mode : 'light dark'
}

/** Browsers draw none. */
export const setNavigationBarTheme = () => undefined
