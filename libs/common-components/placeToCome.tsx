import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

/** Stands where a screen is still to come, so that its route, its place in the app and its name are settled. */
export const placeToCome = (name: string) => {
  const PlaceToCome = () => (
    <Layout flex={1} alignItems="center" justifyContent="center" spacing={6}>
      <Text typography="plex/20/medium">{name}</Text>
      <Text tone="neutral">Not here yet</Text>
    </Layout>
  )
  return PlaceToCome
}
