import { recordError } from '@veltra/app-shared/recordError'
import { canOpenLink, openLink } from '@veltra/platform/links'
import { openSupportService } from '@veltra/support/openSupportService'
import { getSiteUrl } from '@veltra/support/sitePages'

const HELP_CENTRE = getSiteUrl('helpCentre', '/hc/', {}).toLowerCase()
const ARTICLE = /^(?:[a-z]{2}-[a-z]{2}\/)?articles\/(\d+)/i
/** What others have written may lead to pages and to mail, but to no other app. */
const IS_OPENED = /^(?:https?|mailto):/i

/** The number of an article of the help centre; nothing for any other address. */
export const extractSupportArticleId = (url: string) =>
  url.toLowerCase().startsWith(HELP_CENTRE) ? ARTICLE.exec(url.slice(HELP_CENTRE.length))?.[1] : undefined

/** What a press on a link of a rich text does. */
export const getPortableTextLinkOnPress = (href?: string) => async () => {
  if (!href) return
  try {
    const articleId = extractSupportArticleId(href)
    if (articleId) await openSupportService.openArticle(articleId)
    else if (IS_OPENED.test(href) && (await canOpenLink(href))) await openLink(href)
  } catch (error) {
    recordError(error)
  }
}
