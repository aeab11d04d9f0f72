/*
 * Draws a raised chip with a text and a chevron in the colours of the current theme, and passes a
 * press on to the caller. It holds no state: the caller sets the active flag, which changes the
 * colour of the text and the chevron and nothing else.
 */
import { StyleSheet } from 'react-native'
import { ShadowView, useContainerShadow } from '../container'
import { ChevronDownSmall } from '../icons/ChevronDownSmall'
import { Layout } from '../layout'
import { FoundationText } from '../text/FoundationText'
import { useTheme } from '../theme'
import { color } from '../tokens/colors'
import { borderRadius, spacing } from '../tokens/metrics'
import { Touchable, type TouchableProps } from '../touchable'

export type FilterItemProps = Pick<TouchableProps, 'onPress'> & { text: string; active?: boolean }

const { grey, white } = color

/**
 * Each theme has one surface for both states, so only the content tells an active chip from
 * another.
 */
const COLORS = {
  light: { surface: white.pure, text: grey[600], activeText: grey[1200] },
  dark: { surface: grey[1100], text: grey[500], activeText: grey[50] },
}

/** A raised chip that opens the choices of a filter. */
export const FilterItem = ({ text, onPress, active }: FilterItemProps) => {
  const colors = COLORS[useTheme()]
  const contentColor = active ? colors.activeText : colors.text
  // The shadow belongs to the outer view and the surface to the touchable within, so both need the
  // same corner radius; otherwise the shadow would no longer follow the chip's outline.
  return (
    <ShadowView shadow={useContainerShadow({ elevation: '2' })} borderRadius={borderRadius[4]}>
      <Touchable onPress={onPress} style={[styles.item, { backgroundColor: colors.surface }]}>
        <Layout horizontal align="center" gap={3}>
          <FoundationText type="plex/14/semibold" color={contentColor}>
            {text}
          </FoundationText>
          <ChevronDownSmall.foundational size={24} color={contentColor} />
        </Layout>
      </Touchable>
    </ShadowView>
  )
}

const styles = StyleSheet.create({
  item: {
    borderRadius: borderRadius[4],
    paddingLeft: spacing[5],
    paddingRight: spacing[4],
    paddingVertical: spacing[3],
  },
})
