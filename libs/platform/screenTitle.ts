/** Only browsers show the title of a page. */
export const showPageTitle = () => undefined
