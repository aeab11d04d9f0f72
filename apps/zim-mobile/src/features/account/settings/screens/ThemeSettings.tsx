import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { selectedThemeSelector, setSelectedTheme, type ThemeName } from '@veltra/app-shared/appShared'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { Layout } from '@veltra/design/layout'
import { ThemeItem } from '../components/ThemeItem'

const THEMES: readonly (ThemeName | undefined)[] = [undefined, 'base', 'dark']

export const ThemeSettings = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const sheet = useBottomSheetRef()
  const selected = useSelector(selectedThemeSelector)

  const choose = (theme?: ThemeName) => {
    trackEvent('Theme Change', { theme: theme ?? 'system' })
    dispatch(setSelectedTheme(theme))
    void sheet.current?.dismiss()
  }
  return (
    <BottomSheet ref={sheet} title={t('Account.settings.theme.selectTheme')}>
      <Layout horizontal gap={2}>
        {THEMES.map(theme => (
          <ThemeItem
            key={theme ?? 'automatic'}
            themeName={theme}
            selected={theme === selected}
            onPress={() => choose(theme)}
          />
        ))}
      </Layout>
    </BottomSheet>
  )
}
