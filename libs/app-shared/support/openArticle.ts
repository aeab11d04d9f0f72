import { openFullUrl } from './openFullUrl'
import { getArticleUrl } from './sitePages'

/** Opens an article of the help centre, at one of its headings if there is an anchor. */
export const openArticle = (id: string, anchor?: string) => openFullUrl(getArticleUrl(id, anchor))
