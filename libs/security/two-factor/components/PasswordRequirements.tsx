/*
 * Lists the password rules, each with a tick or a cross. The caller runs the check and passes its
 * flags in as props; ROWS then fixes the order and ties each flag to its label.
 */
import type { checkPassword } from '@veltra/authentication/passwordRequirements'
import { CircleIcon } from '@veltra/design/circle-icon'
import { CheckSmall } from '@veltra/design/icons/CheckSmall'
import { CloseSmall } from '@veltra/design/icons/CloseSmall'
import { Layout } from '@veltra/design/layout'
import { Text, type TextProps } from '@veltra/design/text'

interface RequirementLabelProps {
  isRequirementMet: boolean
  label: string
  /** Of the label. */
  tone?: TextProps['tone']
}

/**
 * The tone colours the label alone; the icon's colour follows from whether the rule is met. The
 * test id holds the label and the state, so a label "One number" gives requirementLabel.One
 * number.tick once it is met.
 */
export const RequirementLabel = ({ isRequirementMet, label, tone = 'neutral' }: RequirementLabelProps) => (
  <Layout horizontal align="center" gap={2}>
    <CircleIcon
      size="xs"
      icon={isRequirementMet ? CheckSmall : CloseSmall}
      tone={isRequirementMet ? 'positive' : 'neutral'}
      testID={`requirementLabel.${label}.${isRequirementMet ? 'tick' : 'cross'}`}
    />
    <Text type="body2" tone={tone}>
      {label}
    </Text>
  </Layout>
)

/**
 * Pairs the flag from checkPassword with the key of its translation. The literal types kept by "as
 * const" also define which translations are required, so a new row asks for its text at compile
 * time.
 */
const ROWS = [
  ['hasLength', 'length'],
  ['hasNumber', 'number'],
  ['hasSpecialChar', 'specialCharacter'],
  ['hasLetter', 'letter'],
] as const

/**
 * Takes the single flags without the summary flag, as no row shows that one.
 */
export interface PasswordRequirementsProps extends Omit<
  ReturnType<typeof checkPassword>,
  'hasAllRequirements'
> {
  translations: Record<'header' | (typeof ROWS)[number][1], string> & { footer?: string }
}

/** Ticks off what a new password has to have, while the user types it. */
export const PasswordRequirements = ({ translations, ...met }: PasswordRequirementsProps) => (
  <Layout gap={2}>
    <Text type="body2" tone="neutral">
      {translations.header}
    </Text>
    {ROWS.map(([rule, text]) => (
      <RequirementLabel key={rule} isRequirementMet={met[rule]} label={translations[text]} />
    ))}
    {translations.footer && (
      <Text type="body2" tone="neutral">
        {translations.footer}
      </Text>
    )}
  </Layout>
)
