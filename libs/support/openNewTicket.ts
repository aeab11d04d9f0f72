import { config } from '@veltra/app-shared/config'
import { recordError } from '@veltra/app-shared/recordError'
import { openSupportService } from './openSupportService'

/** Opens the article that tells how to write to support. */
export const openNewTicket = () =>
  openSupportService.openArticle(config.VELTRA_NEW_TICKET_ARTICLE_ID ?? '').catch(recordError)
