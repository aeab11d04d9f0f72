import i18next from 'i18next'
import { getSiteUrl } from '@veltra/support/sitePages'
import { canOpenLink, openLink } from '@veltra/platform/links'

/** Opens the article on following a transfer, where something can open it. */
export const openBlockchainLearnMore = async () => {
  const url = i18next.t('LedgerEntryDetail.blockchainIdSupportArticle', {
    helpCentre: getSiteUrl('helpCentre', '', {}),
  })
  if (await canOpenLink(url)) await openLink(url)
}
