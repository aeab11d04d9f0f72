import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'
import { Search } from '@veltra/design/icons/Search'
import { Text } from '@veltra/design/text'
import { useTheme } from '@veltra/design/theme'
import { Touchable } from '@veltra/design/touchable'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

const { borderRadius, color, spacing } = Foundation

const BACKGROUND = { light: color.grey['opacity-8'], dark: color.grey['opacity-16'] }
const ICON = { light: color.grey[700], dark: color.grey[500] }

/** Looks like a field, and opens the search. */
export const MarketsSearch = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const theme = useTheme()
  return (
    <Touchable
      accessible
      accessibilityRole="search"
      accessibilityLabel={t('Markets.sections.search')}
      activeOpacity={0.6}
      onPress={() => navigate(Routes.MarketsSearch)}
      style={[styles.field, { backgroundColor: BACKGROUND[theme] }]}
    >
      <Search.foundational size={16} color={ICON[theme]} />
      <Text type="body2" tone="neutral">
        {t('Markets.sections.search')}
      </Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing[3],
    minHeight: 40,
    paddingHorizontal: spacing[4],
    borderRadius: borderRadius[5],
  },
})
