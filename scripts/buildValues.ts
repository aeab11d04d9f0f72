const isTexts = (values: unknown): values is Record<string, string> =>
  typeof values === 'object' &&
  values !== null &&
  !Array.isArray(values) &&
  Object.values(values).every(value => typeof value === 'string')

const parse = (text: string): unknown => {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

const ADDRESS = /_URL$/
const PROTOCOLS = { feed: ['wss:', 'ws:'], site: ['https:', 'http:'] }

/** What is wrong with an address; the app puts paths behind it. */
const findFault = (name: string, value: string) => {
  const protocols = PROTOCOLS[name.includes('WEBSOCKETS') ? 'feed' : 'site']
  if (!URL.canParse(value) || !protocols.includes(new URL(value).protocol)) {
    return `has to begin with ${protocols.map(protocol => `${protocol}//`).join(' or ')}`
  }
  return value.endsWith('/') ? 'must not end with a slash' : undefined
}

/** The values of `EXPO_PUBLIC_BUILD_VALUES`. Fails with a word for people where the app would only fail once it runs. */
export const readBuildValues = (text = process.env.EXPO_PUBLIC_BUILD_VALUES ?? '') => {
  const values = text ? parse(text) : {}
  if (!isTexts(values)) throw new Error('EXPO_PUBLIC_BUILD_VALUES is no JSON object that holds only texts.')
  const faults = Object.entries(values).flatMap(([name, value]) => {
    const fault = value && ADDRESS.test(name) && findFault(name, value)
    return fault ? [`${name} is "${value}", and ${fault}.`] : []
  })
  if (faults.length > 0) throw new Error(`EXPO_PUBLIC_BUILD_VALUES:\n${faults.join('\n')}`)
  return values
}
