import { createDocument } from './page/createDocument'
// Made from the page's code by the commands that build the app for phones.
import script from './page/dist/script.json'

// Whatever ends a script element must not end it early.
const element = `<script>${script.replaceAll('</script', String.raw`<\/script`)}</script>`

/** The chart page of a theme: phones hold the document itself. */
export const chartPage = { light: createDocument('light', element), dark: createDocument('dark', element) }
