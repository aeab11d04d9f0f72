import { useState } from 'react'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { InputAmountView } from '../input-amount'
import { Selector, SelectorGroup } from '../selector'
import { Phone } from './Phone'

const doNothing = () => undefined

const ANSWERS = [
  'Savings',
  'Current account',
  'An answer that is much too long to fit into the line that it has',
]

export const AmountGallery = () => {
  const [amount, setAmount] = useState('')
  const [answer, setAnswer] = useState(ANSWERS[0])
  return (
    <>
      <Specimens title="an amount">
        <Phone>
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
        </Phone>
      </Specimens>
      <Specimens title="answers">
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
      </Specimens>
    </>
  )
}
