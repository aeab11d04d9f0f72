/*
 * Draws the illustrations in a wrapping row, each above its name, by looking up the names in the
 * map that a hook returns.
 */
import { StyleSheet, View } from 'react-native'
import { ILLUSTRATION_NAMES, useIllustrations } from '../illustrations'
import { Layout } from '../layout'
import { Text } from '../text'

export const IllustrationGallery = () => {
  // Called once, outside the map callback, as the rules of hooks demand.
  const illustrations = useIllustrations()
  return (
    <Layout horizontal wrap gap={4}>
      {ILLUSTRATION_NAMES.map(name => {
        // JSX needs a capitalised identifier here; a lowercase one would be taken for a built-in
        // element.
        const Picture = illustrations[name]
        return (
          <Layout key={name} align="center" gap={2}>
            <View style={styles.box}>
              <Picture />
            </View>
            <Text type="caption1" tone="neutral">
              {name}
            </Text>
          </Layout>
        )
      })}
    </Layout>
  )
}

const styles = StyleSheet.create({ box: { width: 128, height: 128 } })
