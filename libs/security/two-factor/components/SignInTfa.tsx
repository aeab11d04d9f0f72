/*
 * Shows which second factors protect the sign-in, each as a row with a badge that leads to its own
 * screen. One query for the main factors feeds all rows, and each row picks its kind out of the
 * full list with a predicate from tfaMethods. Passkeys and the authenticator app have a row in any
 * case once the list is there; a YubiKey or a static password has one only if the account uses it.
 */
import type { TwoFactorConfiguration } from '@veltra/api/operations/secondFactorRecords'
import { getListStatus } from '@veltra/common-components/list-state/getListStatus'
import { ListState } from '@veltra/common-components/list-state/ListState'
import { Container } from '@veltra/design/container'
import { LockInput } from '@veltra/design/icons/LockInput'
import { Passkey } from '@veltra/design/icons/Passkey'
import { Phone } from '@veltra/design/icons/Phone'
import { Yubikey } from '@veltra/design/icons/Yubikey'
import { isAuthenticator, isPasskey, isStaticPassword, isYubikey } from '../tfaMethods'
import { useListTwoFactorConfigurations } from '../useListTwoFactorConfigurations'
import { SecurityItem } from './SecurityItem'
import { SecuritySection } from './SecuritySection'

interface Badges {
  actionRequired: string
  enabled: string
  recommended: string
}

export interface SignInTfaProps {
  onPressSignIn2FAAuthenticatorApp: () => void
  onPressSignIn2FAPasskey: () => void
  onPressSignIn2FAPassword: () => void
  onPressSignIn2FAYubiKey: () => void
  translations: {
    title: string
    /**
     * All four labels are required, even though two of the rows may not appear.
     */
    listLabels: Record<'authenticatorApp' | 'password' | 'webauthn' | 'yubikey', string>
    badges: Badges
  }
}

interface ComputedItemProps {
  onPress: () => void
  text: string
  badgesTranslations: Badges
  /**
   * The unfiltered list with factors of every kind; the item itself looks for those it stands for.
   */
  tfaMainOptions: readonly TwoFactorConfiguration[]
}

/**
 * With the texts "On" and "Advised", no passkey gives "Advised", one gives "On" and three give "On
 * (3)".
 */
const tellPasskeys = (count: number, { enabled, recommended }: Badges) => {
  if (count === 0) return recommended
  return count === 1 ? enabled : `${enabled} (${count})`
}

/**
 * Has a badge in every case, in the positive tone even when it only recommends passkeys.
 */
export const Passkey2FASecurityItem = ({
  badgesTranslations,
  tfaMainOptions,
  ...props
}: ComputedItemProps) => (
  <SecurityItem
    {...props}
    icon={Passkey}
    badge={{
      tone: 'positive',
      text: tellPasskeys(tfaMainOptions.filter(isPasskey).length, badgesTranslations),
    }}
  />
)

/**
 * Without an authenticator the badge is left out altogether. The number of them doesn't matter, as
 * the first match settles it.
 */
export const AuthenticatorApp2FASecurityItem = ({
  badgesTranslations,
  tfaMainOptions,
  ...props
}: ComputedItemProps) => (
  <SecurityItem
    {...props}
    icon={Phone}
    badge={
      tfaMainOptions.some(isAuthenticator)
        ? { tone: 'positive', text: badgesTranslations.enabled }
        : undefined
    }
  />
)

/** The second factors of the sign-in. Those that can't be added any more show only while the account has them. */
export const SignInTfa = ({ translations, ...props }: SignInTfaProps) => {
  const query = useListTwoFactorConfigurations({ configurationType: 'main' })
  // Has to come before the check for data: a failed query without data would otherwise show
  // nothing in place of the error.
  if (getListStatus(query) === 'failed') {
    return (
      <ListState of={query} empty="">
        {() => null}
      </ListState>
    )
  }
  // Still loading, so the section stays away altogether. An empty list gets past this and shows
  // the two permanent rows.
  if (!query.data) return null
  const { listLabels, badges } = translations
  const shared = { badgesTranslations: badges, tfaMainOptions: query.data }
  // Shared by the two kinds that show only while in use, so their presence itself is what calls
  // for action. The const assertion keeps the tone a literal, which the badge's type may need.
  const warning = { tone: 'warning', text: badges.actionRequired } as const
  return (
    <SecuritySection title={translations.title}>
      <Container>
        <Passkey2FASecurityItem
          {...shared}
          text={listLabels.webauthn}
          onPress={props.onPressSignIn2FAPasskey}
        />
        <AuthenticatorApp2FASecurityItem
          {...shared}
          text={listLabels.authenticatorApp}
          onPress={props.onPressSignIn2FAAuthenticatorApp}
        />
        {query.data.some(isYubikey) && (
          <SecurityItem
            icon={Yubikey}
            text={listLabels.yubikey}
            badge={warning}
            onPress={props.onPressSignIn2FAYubiKey}
          />
        )}
        {query.data.some(isStaticPassword) && (
          <SecurityItem
            icon={LockInput}
            text={listLabels.password}
            badge={warning}
            onPress={props.onPressSignIn2FAPassword}
          />
        )}
      </Container>
    </SecuritySection>
  )
}
