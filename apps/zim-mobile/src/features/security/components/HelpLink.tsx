import { openSupportService } from '@veltra/support/openSupportService'
import { recordError } from '@veltra/app-shared/recordError'
import { TextLink } from './TextLink'

interface HelpLinkProps {
  text: string
  /** Of the help centre. */
  articleId?: string
}

export const HelpLink = ({ text, articleId = '' }: HelpLinkProps) => (
  <TextLink text={text} onPress={() => void openSupportService.openArticle(articleId).catch(recordError)} />
)
