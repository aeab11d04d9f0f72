/*
 * Draws the settings screen for the account's YubiKey, with a menu to rename or remove it. The key
 * is picked out of the factors from `useMainFactors`, and both menu entries only hand its data to
 * the caller, which does the actual work.
 */
import { Yubikey } from '@veltra/design/icons/Yubikey'
import { FactorMenu } from '../components/FactorMenu'
import { MethodScreen } from '../components/MethodScreen'
import { SecurityManageTfaItem } from '../components/SecurityManageTfaItem'
import { SecuritySection } from '../components/SecuritySection'
import { isYubikey } from '../tfaMethods'
import { useMainFactors } from '../useMainFactors'

interface YubiKeyProps {
  onBack: () => void
  onPressEditYubiKey: (key: { id: string; description: string }) => void
  onPressRemoveYubiKey: (key: { id: string; description: string; name: string }) => void
  onPressCannotRemoveLast2FAMethod: () => void
  translations: {
    title: string
    warningNotificationText: string
    text: string
    learnMoreLink: string
    sectionTitle: string
    yubiKeyItemTitle: string
    menuButtons: { edit: string; remove: string }
  }
}

/** The key whose one-time passwords the account still takes. New ones are added as passkeys. */
export const YubiKey = ({ onBack, translations, ...props }: YubiKeyProps) => {
  const main = useMainFactors()
  // Matches the type `yubikey` alone. A hardware key that was registered as a passkey has the type
  // `webauthn` and doesn't show up here.
  const key = main.factors.find(isYubikey)
  const name = translations.yubiKeyItemTitle

  // Takes the key as an argument because `key` may be undefined in this scope, while the menu
  // exists only where it has been found. `name` is the translated title, not the user's own
  // `description`; the caller gets both.
  const remove = ({ id, description }: NonNullable<typeof key>) => {
    if (main.isLast) props.onPressCannotRemoveLast2FAMethod()
    else props.onPressRemoveYubiKey({ id, description, name })
  }
  return (
    <MethodScreen
      translations={translations}
      help={{ page: 'securityKey2FA', testID: 'yubiKey.learnMore' }}
      onBack={onBack}
      main={main}
    >
      {key && (
        <SecuritySection title={translations.sectionTitle}>
          <SecurityManageTfaItem
            icon={Yubikey}
            title={name}
            text={key.description}
            actionIconButton={
              <FactorMenu
                name={name}
                translations={translations.menuButtons}
                onEdit={() => props.onPressEditYubiKey({ id: key.id, description: key.description })}
                onRemove={() => remove(key)}
                testID="yubiKeyItem.menuOption"
              />
            }
          />
        </SecuritySection>
      )}
    </MethodScreen>
  )
}
