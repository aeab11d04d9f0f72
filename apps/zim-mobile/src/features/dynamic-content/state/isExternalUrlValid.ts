import { buildConfig } from '@veltra/framework/buildConfig'

const SITES = ['', 'pro.', 'blog.']

/** The sites of the exchange: its own, that of advanced trading and its blog. Only a sandbox does without encryption. */
const getOwnOrigins = (site: string) => {
  if (!URL.canParse(site)) return []
  const { protocol, host } = new URL(site)
  return SITES.flatMap(name =>
    ['', 'www.'].map(www => `${protocol}//${www}${name}${host.replace(/^www\./, '')}`),
  )
}

/** Whether content from the exchange may lead to the address: only to the exchange's own sites. */
export const isExternalUrlValid = (url: string, site = buildConfig.VELTRA_URL) =>
  URL.canParse(url) && getOwnOrigins(site).includes(new URL(url).origin)
