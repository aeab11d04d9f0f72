/*
 * Shows the amount entry screen and a group of selectable answers with sample data, without a real
 * account behind them. Each part keeps its own state: the typed amount lives in the sample screen,
 * the chosen answer in the gallery. What the user does goes through a setter and comes back as
 * props.
 */
import { useState } from 'react'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { Layout } from '@veltra/design/layout'
import { InputAmountView } from '../input-amount'
import { Selector, SelectorGroup } from '../selector'
import { SampleScreen } from './SampleScreen'

const doNothing = () => undefined

/**
 * The labels double as React keys and as the identity of the chosen answer, so they have to
 * differ.
 */
const ANSWERS = [
  'Savings',
  'Current account',
  'An answer that is much too long to fit into the line that it has',
]

const AmountScreen = () => {
  // Stays text, as typed. Empty text counts as 0 and shows no error but a loading second row;
  // "1.5" is still accepted, "1.6" brings the error.
  const [amount, setAmount] = useState('')
  return (
    <InputAmountView
      asset="ETH"
      descriptionKey="Funding.deposit"
      onBack={doNothing}
      amount={amount}
      setAmount={setAmount}
      onMaxPress={() => setAmount('1.5')}
      errorText={Number(amount) > 1.5 ? 'The most you can enter is 1.5 ETH' : undefined}
      reward={4.5}
      infoList={[
        ['Shared.details', '0.01 ETH', { onPress: doNothing }],
        ['Shared.all', '1.5 ETH', { loading: amount === '' }],
      ]}
      onReviewPress={doNothing}
    />
  )
}

export const AmountGallery = () => {
  // Choosing the second answer shows it as selected and loading at once.
  const [answer, setAnswer] = useState(ANSWERS[0])
  return (
    <>
      <Specimens title="an amount">
        <SampleScreen component={AmountScreen} height={640} />
      </Specimens>
      <Specimens title="answers">
        <Layout flex>
          <SelectorGroup>
            {ANSWERS.map(label => (
              <Selector
                key={label}
                label={label}
                isSelected={label === answer}
                isLoading={label === answer && label === ANSWERS[1]}
                onPress={() => setAnswer(label)}
              />
            ))}
          </SelectorGroup>
        </Layout>
      </Specimens>
    </>
  )
}
