import { useTranslation } from 'react-i18next'
import { openSupportService } from '@veltra/support/openSupportService'
import { recordError } from '@veltra/app-shared/recordError'
import { Button } from '@veltra/design/button'
import { recordView } from '@veltra/navigation/recordView'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

interface AssistiveLinkProps {
  text?: string
  /** Of the help centre. Without one the user is led to the ways back into their account. */
  articleId?: string
}

export const AssistiveLink = ({ text, articleId }: AssistiveLinkProps) => {
  const { t } = useTranslation()
  const { replace } = useNavigation()
  const help = () => {
    recordView('Having Issues With 2FA')
    if (articleId) openSupportService.openArticle(articleId).catch(recordError)
    else replace(Routes.SecurityStack, { screen: Routes.SelfRecovery })
  }
  return (
    <Button emphasis="none" alignSelf="start" text={text ?? t('Login.havingIssuesWithTfa')} onPress={help} />
  )
}
