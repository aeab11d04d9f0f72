import { getServiceAddress } from './serviceAddress'

export type TextsAnswer = { status: number; readFile: () => Promise<unknown> }

/** Address of a texts file, or nothing when no service is configured. */
export const getOverTheAirTextsUrl = (path: readonly string[], query: Record<string, string>) => {
  const address = getServiceAddress()
  if (address === undefined) return undefined
  const segments = path.map(encodeURIComponent).join('/')
  return `${address}/sandbox/texts/${segments}?${new URLSearchParams(query)}`
}

/** Without a configured service the answer is 304: the texts that the app has are the newest. */
export const fetchOverTheAirTexts = async (url: string | undefined): Promise<TextsAnswer> => {
  if (url === undefined) return { status: 304, readFile: async () => null }
  const response = await fetch(url, {
    headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
  })
  return { status: response.status, readFile: () => response.json() }
}
