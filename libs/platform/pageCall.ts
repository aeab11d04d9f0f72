/** What an app asks of a page of its own: new globals, and then one of the page's functions. */
export type PageCall = {
  globals?: Readonly<Record<string, unknown>>
  /** A function that the page offers on its global object. */
  name?: string
  args?: readonly (string | number | object)[]
}

const LINE_BREAKS: Readonly<Record<string, string>> = {
  '\n': String.raw`\n`,
  '\r': String.raw`\r`,
  '\u2028': String.raw`\u2028`,
  '\u2029': String.raw`\u2029`,
}
const escapeLineBreaks = (text: string) => text.replace(/[\n\r\u2028\u2029]/g, found => LINE_BREAKS[found]!)

/** JSON that may stand in a script, also in one that is part of a document. */
const toLiteral = (value: unknown) =>
  escapeLineBreaks(JSON.stringify(value)).replaceAll('<', String.raw`\u003c`)

const toArgument = (value: string | number | object) =>
  typeof value === 'string'
    ? `'${escapeLineBreaks(value.replace(/['\\]/g, String.raw`\$&`))}'`
    : toLiteral(value)

/** The script that does it. It ends in a value, since phones complain about scripts that have none. */
export const toPageScript = ({ globals = {}, name, args = [] }: PageCall) =>
  [
    ...Object.entries(globals).map(([key, value]) => `window.${key} = ${toLiteral(value)}`),
    ...(name ? [`${name}(${args.map(toArgument).join(', ')})`] : []),
    'true;',
  ].join(';')
