import { buildConfig } from '@veltra/framework/buildConfig'

const SITES = ['', 'pro.', 'blog.']

/** The hosts of the exchange: its site, that of advanced trading and its blog. */
const getOwnHosts = (site: string) => {
  const host = URL.canParse(site) ? new URL(site).host.replace(/^www\./, '') : undefined
  return host ? SITES.flatMap(name => [name + host, `www.${name}${host}`]) : []
}

/** Whether content from the exchange may lead to the address: only to the exchange's own sites. */
export const isExternalUrlValid = (url: string, site = buildConfig.VELTRA_URL) => {
  if (!URL.canParse(url)) return false
  const { protocol, host } = new URL(url)
  return protocol === 'https:' && getOwnHosts(site).includes(host)
}
