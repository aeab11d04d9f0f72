/*
 * Shows containers by padding, by elevation and by active state, and one that is put together from
 * a top, middle parts and a bottom. Each sample holds a text that names its variant or stands for
 * real content.
 */
import { ActiveContainer, Container, type ContainerPadding, type Elevation } from '../container'
import { Divider } from '../divider'
import { Layout } from '../layout'
import { Text } from '../text'
import { Specimens } from './Specimens'

const PADDINGS: ContainerPadding[] = ['none', 'sm', 'md', 'lg', 'xl']
/**
 * Undefined means that no elevation is passed. Such a container is called 'flat', in its text as
 * well as in its key.
 */
const ELEVATIONS: (Elevation | undefined)[] = [undefined, '2', '4']

/**
 * The parts of the joined container repeat the same elevation and horizontal spacing, since each
 * is a component of its own and they should look like one surface. Every middle part and the
 * bottom begin with a divider, so two orders give three dividers and none above the heading.
 */
export const ContainerGallery = () => (
  <>
    <Specimens title="paddingSize">
      {PADDINGS.map(paddingSize => (
        <Container key={paddingSize} paddingSize={paddingSize}>
          <Text>{paddingSize}</Text>
        </Container>
      ))}
    </Specimens>
    <Specimens title="elevation">
      {ELEVATIONS.map(elevation => (
        <Container key={elevation ?? 'flat'} paddingSize="md" elevation={elevation}>
          <Text>{elevation ?? 'flat'}</Text>
        </Container>
      ))}
    </Specimens>
    <Specimens title="active, and not">
      <ActiveContainer active paddingSize="md">
        <Text>Cross margin</Text>
      </ActiveContainer>
      <ActiveContainer paddingSize="md">
        <Text>Isolated margin</Text>
      </ActiveContainer>
    </Specimens>
    <Specimens title="Top, Mid and Bottom of one container">
      <Layout flex>
        <Container.Top elevation="4" spacingHorizontal={5}>
          <Text type="heading5">Open orders</Text>
        </Container.Top>
        {['Buy 0.25 BTC', 'Sell 3 ETH'].map(order => (
          <Container.Mid key={order} elevation="4" spacingHorizontal={5}>
            <Divider spacingVertical={3} />
            <Text type="body2">{order}</Text>
          </Container.Mid>
        ))}
        <Container.Bottom elevation="4" spacingHorizontal={5}>
          <Divider spacingVertical={3} />
          <Text type="body2" tone="neutral">
            Show all
          </Text>
        </Container.Bottom>
      </Layout>
    </Specimens>
  </>
)
