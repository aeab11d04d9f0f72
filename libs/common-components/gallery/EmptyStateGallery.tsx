/*
 * Shows what stands in for content that is empty, failed or unreachable, from a single line with
 * an icon to a whole error screen. Circle icons and illustrations, which can accompany such
 * messages, are shown between them. Everything is static: the texts are samples and the buttons
 * lead nowhere, so the gallery holds no state.
 */
import { StyleSheet, View } from 'react-native'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { Search } from '@veltra/design/icons/Search'
import { Star } from '@veltra/design/icons/Star'
import { CircleIcon } from '../circle-icon'
import { EmptyState, ErrorState, EmptyTabOverview, GenericErrorScreen } from '../empty-states'
import { IllustratedText, Illustration } from '../illustration'

/**
 * Handed over where a press handler is wanted, so that the pressable form of a component can be
 * seen without any effect.
 */
const nothing = () => undefined

/**
 * The containers appear with and without texts of their own: one gets nothing but a press handler,
 * which shows what it falls back to.
 */
export const EmptyStateGallery = () => (
  <>
    <EmptyState icon={Search} copy="No markets match your search" />
    <EmptyState.Container icon={Star} copy="No favorites yet" />
    <EmptyState.Container onPress={nothing} />
    <ErrorState copy="We couldn’t load your alerts" description="Pull down to try again." />
    <ErrorState.Container copy="We couldn’t load your assets" onPress={nothing} buttonCopy="Try again" />
    <Specimens title="circle icon of the palettes">
      <CircleIcon name="InvestInfo" />
      <CircleIcon name="InvestInfo" transparent />
      <CircleIcon name="InvestInfo" size={12} circleSize={16} />
      <CircleIcon name="ArrowUp" rotation={45} circleSize={40} />
      <CircleIcon name="InvestInfo" line="below" />
    </Specimens>
    <Illustration name="email" context="bottom-sheet" />
    <IllustratedText
      illustration="warning"
      title="Your account is locked"
      paragraphs={['We noticed something unusual.', 'Our support can help you.']}
    />
    <View style={styles.tab}>
      <EmptyTabOverview
        illustration="noTrade"
        title="No trades yet"
        description="Your orders and trades will show here."
      />
    </View>
    <View style={styles.phone}>
      <GenericErrorScreen
        title="We couldn’t reach your bank"
        description="Nothing has left your account. Try again, or choose another way to pay in."
        actions={[
          { text: 'Try again', emphasis: 'high', onPress: nothing },
          { text: 'Choose another way', emphasis: 'medium', onPress: nothing },
        ]}
      />
    </View>
  </>
)

/**
 * The tab and the full screen get parents of a definite height, 420 and 640 points, as neither has
 * a real screen around it here.
 */
const styles = StyleSheet.create({ tab: { height: 420 }, phone: { height: 640 } })
