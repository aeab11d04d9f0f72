import { NavigationContainer } from '@react-navigation/native'
import { use, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { I18nProvider } from '@veltra/app-shared/components/I18nProvider'
import { KeyboardHeightProvider } from '@veltra/common-components/KeyboardHeight'
import { AssetColorsProvider } from '@veltra/design/asset-icon'
import { Layout } from '@veltra/design/layout'
import { coinColors, ColorPalettes, ThemeProvider as PaletteProvider } from '@veltra/design/palette'
import { Text } from '@veltra/design/text'
import { ThemeProvider, type ThemeName } from '@veltra/design/theme'
import {
  ZIM_SCREEN_BACKGROUND_COLOR_DARK,
  ZIM_SCREEN_BACKGROUND_COLOR_LIGHT,
} from '@veltra/design/tokens/colors'
import { initialMetrics } from '@veltra/platform/initialMetrics'
import { Dialogs } from '../root/Dialogs'
import { Providers } from '../root/Providers'
import { store } from '../store/store'
import { loadSections } from './sections'

const BACKGROUND = { light: ZIM_SCREEN_BACKGROUND_COLOR_LIGHT, dark: ZIM_SCREEN_BACKGROUND_COLOR_DARK }
const PALETTE = { light: 'base', dark: 'dark' } as const
const THEMES: ThemeName[] = ['light', 'dark']

const sections = loadSections()

const Sections = ({ section }: { section?: string }) =>
  Object.entries(use(sections))
    .filter(([title]) => !section || title === section)
    .map(([title, Section]) => (
      <View key={title} style={styles.row}>
        {THEMES.map(theme => (
          <Panel key={theme} theme={theme} title={title}>
            <Section />
          </Panel>
        ))}
      </View>
    ))

/** Every component with its variants, in both themes side by side where the window is wide enough. */
export const Gallery = ({ section }: { section?: string }) => (
  <Provider store={store}>
    <KeyboardHeightProvider>
      <I18nProvider>
        <SafeAreaProvider initialMetrics={initialMetrics}>
          <Providers>
            {/* Many components lead on. */}
            <NavigationContainer documentTitle={{ enabled: false }}>
              <ScrollView>
                <Sections section={section} />
              </ScrollView>
            </NavigationContainer>
            <Dialogs />
          </Providers>
        </SafeAreaProvider>
      </I18nProvider>
    </KeyboardHeightProvider>
  </Provider>
)

const Panel = ({ theme, title, children }: { theme: ThemeName; title: string; children: ReactNode }) => (
  <ThemeProvider theme={theme}>
    <PaletteProvider name={PALETTE[theme]} themeDefinition={ColorPalettes}>
      <View style={[styles.panel, { backgroundColor: BACKGROUND[theme] }]}>
        <Layout gap={6}>
          <Text type="heading3">{title}</Text>
          <AssetColorsProvider value={coinColors}>{children}</AssetColorsProvider>
        </Layout>
      </View>
    </PaletteProvider>
  </ThemeProvider>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  panel: { flexGrow: 1, flexShrink: 1, flexBasis: 360, padding: 16, paddingVertical: 32 },
})
