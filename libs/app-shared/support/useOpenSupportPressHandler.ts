import { config } from '../config'
import { openSupportService } from '../openSupportService'

/** Leads to somebody who can help. */
export const useOpenSupportPressHandler = () => ({
  handlePress: () => void openSupportService.openArticle(config.VELTRA_NEW_TICKET_ARTICLE_ID ?? ''),
})
