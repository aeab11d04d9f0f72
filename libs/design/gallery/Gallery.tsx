/*
 * Goes through a table of sections and renders each one twice in a scroll view, in a light and in
 * a dark panel. A panel provides its theme to everything within it, so the sections need no theme
 * prop. The two copies are separate instances: what is pressed in one doesn't change the other.
 */
import type { ComponentType, ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Layout } from '../layout'
import { Text } from '../text'
import { ThemeProvider, type ThemeName } from '../theme'
import { ZIM_SCREEN_BACKGROUND_COLOR_DARK, ZIM_SCREEN_BACKGROUND_COLOR_LIGHT } from '../tokens/colors'
import { AssetIconGallery } from './AssetIconGallery'
import { BadgeGallery } from './BadgeGallery'
import { ButtonGallery } from './ButtonGallery'
import { IconGallery } from './IconGallery'
import { LayoutGallery } from './LayoutGallery'
import { TextGallery } from './TextGallery'
import { TokenGallery } from './TokenGallery'
import { TouchableGallery } from './TouchableGallery'

/** One line a component. */
const SECTIONS: Record<string, ComponentType> = {
  Tokens: TokenGallery,
  Text: TextGallery,
  Layout: LayoutGallery,
  Touchable: TouchableGallery,
  Button: ButtonGallery,
  Badge: BadgeGallery,
  Icons: IconGallery,
  'Asset icons': AssetIconGallery,
}

/**
 * Painted by each panel for itself, since both themes are on the screen at once and can't share
 * one background.
 */
const BACKGROUND = { light: ZIM_SCREEN_BACKGROUND_COLOR_LIGHT, dark: ZIM_SCREEN_BACKGROUND_COLOR_DARK }

/** Every component with its variants, in both themes side by side where the window is wide enough. */
export const Gallery = () => (
  <ScrollView>
    {Object.entries(SECTIONS).map(([title, Section]) => (
      <View key={title} style={styles.row}>
        <Panel theme="light" title={title}>
          <Section />
        </Panel>
        <Panel theme="dark" title={title}>
          <Section />
        </Panel>
      </View>
    ))}
  </ScrollView>
)

/**
 * The background comes from the prop and not from the theme hook, because the panel stands outside
 * the provider that it renders and would read the surrounding theme.
 */
const Panel = ({ theme, title, children }: { theme: ThemeName; title: string; children: ReactNode }) => (
  <ThemeProvider theme={theme}>
    <View style={[styles.panel, { backgroundColor: BACKGROUND[theme] }]}>
      <Layout gap={6}>
        <Text type="heading3">{title}</Text>
        {children}
      </Layout>
    </View>
  </ThemeProvider>
)

/**
 * A panel starts from a width of 360 and shares what is left over, so two stand side by side from
 * 720 on; in a narrower row the dark one wraps below the light one. The vertical padding overrides
 * the general one at the top and bottom.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  panel: { flexGrow: 1, flexShrink: 1, flexBasis: 360, padding: 16, paddingVertical: 32 },
})
