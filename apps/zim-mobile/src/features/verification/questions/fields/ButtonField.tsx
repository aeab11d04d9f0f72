import { useTranslation } from 'react-i18next'
import { recordError } from '@veltra/app-shared/recordError'
import { Button, type ButtonProps } from '@veltra/design/button'
import { LogoApple } from '@veltra/design/icons/LogoApple'
import { LogoGoogleplay } from '@veltra/design/icons/LogoGoogleplay'
import { config } from '@veltra/onboarding/configuration'
import { isAndroid } from '@veltra/platform/os'
import { openApp } from '@veltra/support/openApp'
import { openStore } from '@veltra/support/openStore'

interface ButtonFieldProps {
  /** "store", "next", "close", or a place in the app. */
  link?: string
  /** The key of the text. */
  title: string
  type?: string
  onNext?: () => void
}

const EMPHASIS: Record<string, ButtonProps['emphasis']> = { primary: 'high', secondary: 'medium' }
const STORE = isAndroid
  ? { icon: LogoGoogleplay, name: 'Play Store' }
  : { icon: LogoApple, name: 'App Store' }

const press = ({ link, onNext }: Pick<ButtonFieldProps, 'link' | 'onNext'>) => {
  const { appScheme } = config
  if (!appScheme || link === 'next' || link === 'close') return onNext?.()
  const opening = link === 'store' ? openStore(appScheme) : openApp(appScheme, link)
  opening.catch(recordError)
}

export const ButtonField = ({ link, title, type = 'primary', onNext }: ButtonFieldProps) => {
  const { t } = useTranslation()
  return (
    <Button
      size="md"
      alignSelf="start"
      iconStart={link === 'store' ? STORE.icon : undefined}
      emphasis={EMPHASIS[type] ?? 'none'}
      text={t(title, { store: STORE.name })}
      onPress={() => press({ link, onNext })}
    />
  )
}
