/*
 * Draws the settings screen for the account's static password and lets the user start its removal.
 * The factor comes from `useMainFactors`, and `MethodScreen` gets the same `main` object together
 * with the texts and the back handler. Nothing is deleted here: a press on the bin only tells the
 * caller what to do next.
 */
import { useTranslation } from 'react-i18next'
import { LockInput } from '@veltra/design/icons/LockInput'
import { Trash } from '@veltra/design/icons/Trash'
import { Touchable } from '@veltra/design/touchable'
import { MethodScreen } from '../components/MethodScreen'
import { SecurityManageTfaItem } from '../components/SecurityManageTfaItem'
import { SecuritySection } from '../components/SecuritySection'
import { isStaticPassword } from '../tfaMethods'
import { useMainFactors } from '../useMainFactors'

interface StaticPasswordProps {
  onBack: () => void
  onPressRemoveStaticPassword: (password: { id: string }) => void
  onPressCannotRemoveLast2FAMethod: () => void
  translations: {
    title: string
    warningNotificationText: string
    text: string
    learnMoreLink: string
    sectionTitle: string
    staticPasswordItemTitle: string
  }
}

/** The second password that the account still takes. Nobody can add one any more. */
export const StaticPassword = ({ onBack, translations, ...props }: StaticPasswordProps) => {
  const { t } = useTranslation()
  const main = useMainFactors()
  const name = translations.staticPasswordItemTitle
  // Undefined when no factor has the type `password`. The screen then keeps its frame and leaves
  // out the whole section.
  const password = main.factors.find(isStaticPassword)

  const remove = (id: string) => {
    // Each press runs exactly one of the two callbacks. The last factor is turned down without an
    // id, so the caller's removal never starts for it.
    if (main.isLast) props.onPressCannotRemoveLast2FAMethod()
    else props.onPressRemoveStaticPassword({ id })
  }
  return (
    <MethodScreen
      translations={translations}
      help={{ page: 'staticPassword2FA', testID: 'staticPassword.learnMore' }}
      onBack={onBack}
      main={main}
    >
      {password && (
        <SecuritySection title={translations.sectionTitle}>
          <SecurityManageTfaItem
            icon={LockInput}
            title={name}
            actionIconButton={
              <Touchable
                hitSlop={12}
                accessibilityRole="button"
                accessibilityLabel={t('Tfa.removeMethod', { name })}
                testID="staticPassword.remove"
                onPress={() => remove(password.id)}
              >
                <Trash size="sm" tone="neutral" />
              </Touchable>
            }
          />
        </SecuritySection>
      )}
    </MethodScreen>
  )
}
