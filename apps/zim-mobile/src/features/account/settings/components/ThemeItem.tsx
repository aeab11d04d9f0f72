import { useTranslation } from 'react-i18next'
import type { ThemeName } from '@veltra/app-shared/appShared'
import { Card } from '@veltra/design/card'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Moon } from '@veltra/design/icons/Moon'
import { Sun } from '@veltra/design/icons/Sun'
import { ThemeAuto } from '@veltra/design/icons/ThemeAuto'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

const ICONS = { base: Sun, dark: Moon, automatic: ThemeAuto }

interface ThemeItemProps {
  /** Without one the app follows the device. */
  themeName?: ThemeName
  selected: boolean
  onPress: () => void
}

export const ThemeItem = ({ themeName, selected, onPress }: ThemeItemProps) => {
  const { t } = useTranslation()
  const name = themeName ?? 'automatic'
  const tone = selected ? 'primary' : 'neutral'
  return (
    <Layout flex>
      <Card
        selected={selected}
        paddingSize="sm"
        accessibilityRole="radio"
        accessibilityState={{ checked: selected }}
        onPress={onPress}
      >
        <Layout align="center" gap={3}>
          <CircleIcon icon={ICONS[name]} size="xl" tone={tone} />
          <Text type="label1" tone={tone} textAlign="center" numberOfLines={1} adjustsFontSizeToFit>
            {t(`THEME.ITEMS.${name.toUpperCase()}.NAME`)}
          </Text>
        </Layout>
      </Card>
    </Layout>
  )
}
