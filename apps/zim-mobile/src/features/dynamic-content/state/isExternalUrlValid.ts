import { buildConfig } from '@veltra/framework/buildConfig'

const SITES = ['', 'pro.', 'blog.']

// Browsers of before 2024 can't tell without trying.
const parse = (url: string) => {
  try {
    return new URL(url)
  } catch {
    return undefined
  }
}

/** The sites of the exchange: its own, that of advanced trading and its blog. Only a sandbox does without encryption. */
const getOwnOrigins = (site: string) => {
  const { protocol, host = '' } = parse(site) ?? {}
  return SITES.flatMap(name =>
    ['', 'www.'].map(www => `${protocol}//${www}${name}${host.replace(/^www\./, '')}`),
  )
}

/** Whether content from the exchange may lead to the address: only to the exchange's own sites. */
export const isExternalUrlValid = (url: string, site = buildConfig.VELTRA_URL) =>
  getOwnOrigins(site).includes(parse(url)?.origin ?? '')
