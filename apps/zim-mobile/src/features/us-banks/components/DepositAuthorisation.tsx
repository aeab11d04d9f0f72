import { Trans } from 'react-i18next'
import { useSelector } from 'react-redux'
import { recordError } from '@veltra/app-shared/recordError'
import { Text } from '@veltra/design/text'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { useOpenSupportPressHandler } from '@veltra/support/useOpenSupportPressHandler'
import { accountProfileFirstLastNameSelector } from '@veltra/user-account/identity'

const Part = (props: object) => <Text type="body2" tone="neutral" {...props} />
const LinkPart = (props: { onPress: () => void }) => (
  <Text type="label1" tone="brand" role="link" {...props} />
)

const openTerms = () => void openInAppBrowser('terms').catch(recordError)

interface DepositAuthorisationProps {
  /** Empty when it isn't known. */
  date: string
  /** Stands in for the user's name until the profile has loaded. */
  nameOnAccount?: string
}

/** What the user agrees to by a deposit. */
export const DepositAuthorisation = ({ date, nameOnAccount = '' }: DepositAuthorisationProps) => {
  const fullName = useSelector(accountProfileFirstLastNameSelector) ?? nameOnAccount
  const { handlePress } = useOpenSupportPressHandler()
  return (
    <Text type="body2" tone="neutral">
      <Trans
        i18nKey="Funding.plaid.confirmDepositWarning"
        context={date ? undefined : 'undated'}
        values={{ date, fullName }}
        components={[
          <Part key={0} />,
          <LinkPart key={1} onPress={openTerms} />,
          <Part key={2} />,
          <LinkPart key={3} onPress={() => void handlePress()} />,
          <Part key={4} />,
        ]}
      />
    </Text>
  )
}
