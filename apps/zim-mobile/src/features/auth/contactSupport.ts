import { config } from '@veltra/app-shared/config'
import { openSupportService } from '@veltra/support/openSupportService'
import { recordError } from '@veltra/app-shared/recordError'

/** For who is signed out: the article that tells how to write to support. */
export const contactSupport = () =>
  void openSupportService.openArticle(config.VELTRA_NEW_TICKET_ARTICLE_ID ?? '').catch(recordError)
