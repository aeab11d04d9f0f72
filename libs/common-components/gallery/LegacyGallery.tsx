import { Layout } from '@veltra/design/layout'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { SvgIcons, Typography, type SvgIconName } from '@veltra/design/palette'
import { Button, BUTTON_TYPES, Circle, confirm, Divider, Icon, Label, type ButtonProps } from '../legacy'

const TYPES = Object.keys(BUTTON_TYPES) as (keyof typeof BUTTON_TYPES)[]
const LABELS = Object.keys(Typography) as (keyof typeof Typography)[]
const ICONS = Object.keys(SvgIcons) as SvgIconName[]

const LOOKS: Record<string, ButtonProps> = {
  small: { small: true },
  rounded: { rounded: true },
  left: { type: 'secondary', left: <Icon name="CheckSmall" color="buttonTextSecondary" /> },
}

const ask = () => confirm({ title: 'Cancel all orders?', yes: () => undefined })

/** The components that take their colours from the palettes. */
export const LegacyGallery = () => (
  <>
    <Specimens title="button: type, disabled">
      {[false, true].map(disabled =>
        TYPES.map(type => (
          <Button
            key={`${type} ${disabled}`}
            type={type}
            disabled={disabled}
            paddingHorizontal={16}
            space={0}
            onPress={ask}
          >
            {type}
          </Button>
        )),
      )}
    </Specimens>
    <Specimens title="button: small, rounded, with an icon">
      {Object.entries(LOOKS).map(([name, look]) => (
        <Button key={name} {...look} paddingHorizontal={24} onPress={ask}>
          {name}
        </Button>
      ))}
    </Specimens>
    <Specimens title="label">
      {LABELS.map(type => (
        <Label key={type} type={type}>
          {type}
        </Label>
      ))}
    </Specimens>
    <Specimens title="icon, circle">
      {ICONS.map(name => (
        <Icon key={name} name={name} color="textPrimary" />
      ))}
      <Circle color="brandPrimary">
        <Icon name="CheckSmall" color="buttonTextPrimary" />
      </Circle>
    </Specimens>
    <Specimens title="divider">
      <Layout flex>
        <Divider marginHorizontal={0} />
      </Layout>
    </Specimens>
  </>
)
