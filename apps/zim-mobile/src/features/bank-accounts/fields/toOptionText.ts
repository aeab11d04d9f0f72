/** "Checking" for "CHECKING", as the exchange may write one of several answers. */
export const toOptionText = (option: string) => option.charAt(0).toUpperCase() + option.slice(1).toLowerCase()
