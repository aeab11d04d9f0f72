import { Button } from '@veltra/design/button'
import { Container } from '@veltra/design/container'
import { Phone } from '@veltra/design/icons/Phone'
import { FactorMenu } from '../components/FactorMenu'
import { MethodScreen } from '../components/MethodScreen'
import { SecurityManageTfaItem } from '../components/SecurityManageTfaItem'
import { isAuthenticator } from '../tfaMethods'
import { useMainFactors } from '../useMainFactors'
import { useWithStepUp, type StepUpReturn } from '../useWithStepUp'

interface AuthenticatorAppProps extends StepUpReturn {
  onBack: () => void
  onPressAddAuthenticatorApp: () => void
  onPressEditAuthenticatorApp: (app: { id: string; description: string }) => void
  onPressRemoveAuthenticatorApp: (app: { id: string; description: string; name: string }) => void
  onPressCannotRemoveLast2FAMethod: () => void
  translations: {
    title: string
    text: string
    learnMoreLink: string
    authenticatorAppItemTitle: string
    addAuthenticatorAppButtonText: string
    menuButtons: { edit: string; remove: string }
  }
}

export const AuthenticatorApp = (props: AuthenticatorAppProps) => {
  const { translations } = props
  const name = translations.authenticatorAppItemTitle
  const main = useMainFactors()
  const app = main.factors.find(isAuthenticator)
  const add = useWithStepUp({
    ...props,
    isExempt: main.factors.length === 0,
    run: props.onPressAddAuthenticatorApp,
  })

  const remove = ({ id, description }: NonNullable<typeof app>) => {
    if (main.isLast) props.onPressCannotRemoveLast2FAMethod()
    else props.onPressRemoveAuthenticatorApp({ id, description, name })
  }
  // An app may have no name of its own.
  const isNamed = (app?.description ?? '').toLocaleLowerCase() !== name.toLocaleLowerCase()

  return (
    <MethodScreen
      translations={translations}
      help={{ page: 'authenticatorApp2FA', testID: 'authenticatorApp.learnMore' }}
      onBack={props.onBack}
      main={main}
      footer={!app && <Button size="lg" text={translations.addAuthenticatorAppButtonText} onPress={add} />}
    >
      {app && (
        <Container>
          <SecurityManageTfaItem
            icon={Phone}
            title={name}
            text={isNamed ? app.description : undefined}
            actionIconButton={
              <FactorMenu
                name={name}
                translations={translations.menuButtons}
                onEdit={() => props.onPressEditAuthenticatorApp({ id: app.id, description: app.description })}
                onRemove={() => remove(app)}
                testID="authenticatorAppItem.menuOption"
              />
            }
          />
        </Container>
      )}
    </MethodScreen>
  )
}
