import { buildEnvironment } from './buildEnvironment'

export type TextsAnswer = { status: number; readFile: () => Promise<unknown> }

const NO_NEWS: TextsAnswer = { status: 304, readFile: async () => null }

/** Address of a texts file; undefined in a build without a service for them. */
export const getOverTheAirTextsUrl = (
  path: readonly string[],
  query: Record<string, string>,
  origin = buildEnvironment.SANDBOX_URL,
) =>
  origin && `${origin}/sandbox/texts/${path.map(encodeURIComponent).join('/')}?${new URLSearchParams(query)}`

/** Without an address no request is made, and the texts that the app has count as the newest. */
export const fetchOverTheAirTexts = async (url: string | undefined): Promise<TextsAnswer> => {
  if (!url) return NO_NEWS
  const headers = { Accept: 'application/json', 'Content-Type': 'application/json' }
  const response = await fetch(url, { headers })
  return { status: response.status, readFile: () => response.json() }
}
